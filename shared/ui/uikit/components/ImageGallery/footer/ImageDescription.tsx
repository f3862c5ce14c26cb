/*
 * Shows the description and the tags as two foldable texts that share one state held by the
 * parent. Each text first reports its number of lines; once those present have reported, `onReady`
 * lets the parent reveal the footer. A long description hides the tags until it is unfolded.
 */
import {memo, useEffect, useState} from 'react'
import {Pressable} from 'react-native'
import {useTheme} from '../../../theme/useTheme'
import type {GalleryCaption} from '../GalleryItem'
import {type CollapsedState, CollapsedText, KEPT_LINES} from './CollapsedText'

interface ImageDescriptionProps extends Pick<GalleryCaption, 'description' | 'tags'> {
  collapsedState: CollapsedState
  onChangeCollapsedState: (state: CollapsedState) => void
  /** The texts have been measured and cut. */
  onReady: () => void
}

export const ImageDescription = memo(function ImageDescription({
  description,
  tags,
  collapsedState,
  onChangeCollapsedState,
  onReady,
}: ImageDescriptionProps) {
  const {spaces} = useTheme()
  const [descriptionLines, setDescriptionLines] = useState(0)
  const [tagsLines, setTagsLines] = useState(0)
  const tagsText = tags?.join(' ∙ ')

  // An absent or empty text has nothing to report and counts as measured, or `onReady` would never
  // be called.
  const isMeasured = (!description || descriptionLines > 0) && (!tagsText || tagsLines > 0)
  // Waits for both counts: if a description of 5 lines hid the tags at once, they would be
  // unmounted before their own report. Tags that come back on unfolding receive their known count
  // and are not measured again.
  const areTagsHidden = isMeasured && descriptionLines > KEPT_LINES && collapsedState !== 'extend'
  useEffect(() => {
    if (isMeasured) onReady()
  }, [isMeasured, onReady])

  const onCollapsed = () => onChangeCollapsedState('collapsed')
  const onExtend = () => onChangeCollapsedState('extend')
  const folding = {collapsedState, onCollapsed, onExtend}
  // A press anywhere on the block toggles the fold; texts that fit have no handler.
  const onPress = {noneed: undefined, collapsed: onExtend, extend: onCollapsed}[collapsedState]

  return (
    <Pressable style={{marginBottom: spaces[4]}} onPress={onPress}>
      {description ? (
        <CollapsedText
          {...folding}
          totalNumberOfLines={descriptionLines}
          onTotalLayoutLines={setDescriptionLines}
        >
          {description}
        </CollapsedText>
      ) : null}
      {tagsText && !areTagsHidden ? (
        <CollapsedText
          {...folding}
          color="textHint"
          style={{marginTop: description ? spaces[4] : 0}}
          totalNumberOfLines={tagsLines}
          onTotalLayoutLines={setTagsLines}
        >
          {tagsText}
        </CollapsedText>
      ) : null}
    </Pressable>
  )
})
