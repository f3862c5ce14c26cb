/*
 * Draws one story of the row: its cover picture or plain colour, a mask over it, the title and a
 * dot while the story is unopened. Measures and colours come from cardLookOf, and the font and the
 * title's place from the SDK's appearance settings. The title is built once and put above the box,
 * inside it or below it.
 */
import {Image, StyleSheet, Text, type TextStyle, View} from 'react-native'
import {os} from '~/platform/os'
import type {StoryItem} from '~/platform/stories/contract'
import type {StoriesConfig} from '../config/getInAppStoryConfig'
import {cardLookOf, fillPlaceholders} from './cardLook'

const uriOf = (path: string) => os.select({android: `file://${path}`, ios: path})

/** One story of the row. The SDK's list takes the tap on it. */
export function InAppStoryComponent({
  story,
  isFirstItem,
  isLastItem,
  storyManager,
  appearanceManager,
}: StoryItem & StoriesConfig) {
  const {card, sidePadding} = appearanceManager.storiesList
  const {opacity, box, cover, maskColor, titleColor} = cardLookOf(story, card)
  const {
    position,
    lineClamp,
    fontFamily,
    fontSize,
    fontWeight,
    lineHeight,
    padding,
    textAlign = 'center',
  } = card.title
  // The cast changes the type alone; the configured weight reaches the style as it is.
  const font = {fontFamily, fontSize, lineHeight, fontWeight: fontWeight as TextStyle['fontWeight']}
  // The row's side padding belongs to its end cards. For a card in between this is false, which
  // React Native skips in a list of styles.
  const sides = isFirstItem ? {paddingLeft: sidePadding} : isLastItem && {paddingRight: sidePadding}

  // The padding is the box's: in a browser, lines that are cut off would show in the text's own.
  const title = (
    <View style={[{width: box.width, padding}, position === 'cardInsideBottom' && styles.overCover]}>
      <Text
        numberOfLines={lineClamp}
        ellipsizeMode="tail"
        // The card doesn't grow with it.
        maxFontSizeMultiplier={1}
        style={[font, {color: titleColor, textAlign}]}
      >
        {fillPlaceholders(story.title, storyManager.placeholders)}
      </Text>
    </View>
  )

  // The order in the box matters: the mask is drawn over the cover, and the title and the dot
  // after the mask, so that it doesn't tint them. The opacity is on the outer view and so fades a
  // title outside the box as well.
  return (
    <View style={[sides, {opacity}]}>
      {position === 'cardOutsideTop' && title}
      <View style={[styles.box, box]}>
        {story.coverImagePath ? (
          <Image source={{uri: uriOf(story.coverImagePath)}} resizeMode="cover" style={cover} />
        ) : (
          <View style={[cover, {backgroundColor: story.backgroundColor}]} />
        )}
        <View style={[styles.mask, cover, {backgroundColor: maskColor}]} />
        {position === 'cardInsideBottom' && title}
        {!story.opened && <View testID="story_unseen_dot" style={styles.dot} />}
      </View>
      {position === 'cardOutsideBottom' && title}
    </View>
  )
}

/**
 * The mask is absolute so as to lie over the cover instead of following it; the centring of the
 * box puts both in the same place.
 */
const styles = StyleSheet.create({
  box: {alignItems: 'center', justifyContent: 'center'},
  mask: {position: 'absolute'},
  overCover: {position: 'absolute', bottom: 0},
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: '#EE1B39',
  },
})
