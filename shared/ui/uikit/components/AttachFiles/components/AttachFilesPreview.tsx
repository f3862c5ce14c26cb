/*
 * Draws a picture tile that starts with a preview and changes to the full picture once that has
 * been fetched. Until the first load ends a skeleton covers the tile, and the picture stays
 * mounted but transparent, since it has to load to end that state. A caption, if there is one,
 * lies over the bottom right corner.
 */
import {type ComponentType, useCallback, useEffect, useState} from 'react'
import {type ImageProps, type ImageSourcePropType, type StyleProp, View, type ViewStyle} from 'react-native'
import {Picture, picture} from '~/platform/picture'
import {createStyleSheet} from '../../../theme/createStyleSheet'
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {Skeleton} from '../../Skeleton/Skeleton'
import {Typography, type TypographyProps} from '../../Typography/Typography'
import {BaseBox, type TileProps} from './BaseBox'

export interface AttachFilesPreviewProps extends TileProps {
  id?: string
  /** Taken once, when the tile is made. */
  imgPreview?: ImageSourcePropType
  /** The address of the full picture, which replaces the preview once it is fetched. */
  imgOriginal?: string
  /** A caption over the picture. */
  text?: string
  textProps?: TypographyProps
  textBlockStyle?: StyleProp<ViewStyle>
  ImageRenderer?: ComponentType<ImageProps>
}

export function AttachFilesPreview({
  id = 'preview',
  imgPreview,
  imgOriginal,
  text,
  textProps,
  textBlockStyle,
  ImageRenderer = Picture,
  ...tile
}: AttachFilesPreviewProps) {
  const styles = useStyleSheet(styleSheet)
  // Without a preview this stays undefined until the original is fetched; a fetch that gives false
  // leaves it as it was.
  const [source, setSource] = useState(imgPreview)
  // Goes to true once and never back, so the change from preview to original doesn't bring the
  // skeleton up again.
  const [isLoaded, setLoaded] = useState(false)
  const showPicture = useCallback(() => setLoaded(true), [])

  useEffect(() => {
    if (!imgOriginal) return
    // The fetch isn't called off, its answer is only ignored: when the address changes from A to B
    // and A arrives last, B stays.
    let isCurrent = true
    void picture.prefetch(imgOriginal).then(isFetched => {
      if (isFetched && isCurrent) setSource({uri: imgOriginal})
    })
    return () => {
      isCurrent = false
    }
  }, [imgOriginal])

  return (
    <BaseBox {...tile}>
      <ImageRenderer
        id={id}
        testID="uiAttachFilesPreview"
        source={source}
        style={[styles.picture, {opacity: isLoaded ? 1 : 0}]}
        onLoadEnd={showPicture}
      />
      {!isLoaded && <Skeleton cover />}
      {!!text && (
        <View style={[styles.textBlock, textBlockStyle]}>
          <Typography
            font="BodyS"
            color="textInvertedPrimary"
            {...textProps}
            style={[styles.text, textProps?.style]}
          >
            {text}
          </Typography>
        </View>
      )}
    </BaseBox>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  picture: {width: '100%', height: '100%'},
  textBlock: {position: 'absolute', right: spaces[2], bottom: spaces[2]},
  // On the letters: the shadow of a view without a background is a box everywhere but on an iPhone.
  text: {textShadowColor: colors.decorMono1, textShadowRadius: 2},
}))
