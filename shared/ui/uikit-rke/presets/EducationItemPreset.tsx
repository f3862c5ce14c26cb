/*
 * Draws a row with a title, a description and, on request, a picture. A record that is hidden or
 * on review has its picture veiled: blurred, with a small badge in the middle that tells which of
 * the two it is. The row's padding is chosen apart from the picture itself.
 */
import {Image, type ImageURISource, StyleSheet, View} from 'react-native'
import {Drawing} from '../pictures/Drawing'
import {GlobalStyles} from '../styles/GlobalStyles'
import {Tokens} from '../tokens/Tokens'
import {OptionalTouchable} from '../touchables/OptionalTouchable'
import {presetStyles} from './frame/presetStyles'
import {TextInfo, type TextInfoProps} from './frame/TextInfo'

interface Props extends TextInfoProps {
  /**
   * Without it neither picture, placeholder nor badge appears, so the row doesn't show that it is
   * hidden or on review.
   */
  showImage?: boolean
  /** Without a `uri` a placeholder is drawn, in the row's padding for a picture. */
  imageSource?: ImageURISource
  invisibleToUsers?: boolean
  /**
   * Wins over `invisibleToUsers` when both are set: the badge is then "onReview".
   */
  isOnReview?: boolean
  /**
   * Passed on inverted: unless it is set, the title's collapsing is disabled.
   */
  isTitleSingleLine?: boolean
  onPress?: () => void
  testID?: string
}

/** A record of education, experience or achievements. */
export function EducationItemPreset(props: Props) {
  const {imageSource, isOnReview} = props
  // A veiled record without a `uri` shows the badge alone, as the placeholder would lie beneath
  // it.
  const isVeiled = props.invisibleToUsers || isOnReview
  // Looks at the object, not at its `uri` or at `showImage`: `{}` gets the padding for a picture,
  // `undefined` the other.
  const padding = imageSource ? presetStyles.withPicture : presetStyles.withoutPicture
  return (
    <OptionalTouchable style={[presetStyles.root, padding]} testID={props.testID} onPress={props.onPress}>
      {props.showImage && (
        <View style={[presetStyles.pictureHolder, styles.holder]}>
          {imageSource?.uri ? (
            <Image source={imageSource} blurRadius={isVeiled ? 5 : 0} style={StyleSheet.absoluteFill} />
          ) : (
            !isVeiled && <Drawing name="placeholder" />
          )}
          {isVeiled && (
            <View style={[StyleSheet.absoluteFill, GlobalStyles.centeredContent]}>
              <View style={[styles.badge, GlobalStyles.centeredContent]}>
                <Drawing name={isOnReview ? 'onReview' : 'hidden'} size={16} />
              </View>
            </View>
          )}
        </View>
      )}
      <TextInfo
        title={props.title}
        description={props.description}
        disableTitleCollapsing={!props.isTitleSingleLine}
      />
    </OptionalTouchable>
  )
}

const styles = StyleSheet.create({
  holder: {borderRadius: 12},
  badge: {width: 24, height: 24, borderRadius: 4, backgroundColor: Tokens.color.whiteAlpha60},
})
