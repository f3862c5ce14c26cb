/*
 * Turns one part from the server into a text, a link or a picture, and into nothing for an unknown
 * type or an icon without an address. The look comes from the paragraph, the content from the
 * part. A pressed link is only reported, with the whole part; its `href` is not opened here.
 */
import {Image, type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View} from 'react-native'
import {SvgUri} from 'react-native-svg'
import {Text} from '../text/Text'
import {type CompoundTextPart, PART_TEXT_TYPE} from './compoundTypes'

export interface PartLook {
  /** Of every text and link; `style` comes after it. */
  everyElementStyle?: StyleProp<TextStyle>
  style?: StyleProp<TextStyle>
  everyElementImageStyle?: StyleProp<ImageStyle>
  /** Links are dark and underlined, and not blue. */
  newLink?: boolean
  onLinkPress?: (part: CompoundTextPart) => void
}

export function TextPart({
  part,
  newLink,
  onLinkPress,
  everyElementImageStyle,
  ...look
}: PartLook & {part: CompoundTextPart}) {
  // Later styles win, so the part's own style overrides the look shared by the paragraph.
  const textStyles = [look.everyElementStyle, look.style, part.style]

  if (part.type === PART_TEXT_TYPE.TEXT) return <Text style={textStyles}>{part.text}</Text>
  if (part.type === PART_TEXT_TYPE.LINK) {
    return (
      <Text
        link={!newLink}
        style={[newLink && styles.newLink, textStyles]}
        onPress={() => onLinkPress?.(part)}
      >
        {part.text}
      </Text>
    )
  }
  if (part.type !== PART_TEXT_TYPE.ICON || !part.src) return null

  const size = {width: part.width ?? undefined, height: part.height ?? undefined}
  if (!part.src.endsWith('.svg'))
    return <Image source={{uri: part.src}} style={[size, everyElementImageStyle]} />
  // React Native's `Image` does not draw SVG, so `SvgUri` does. It takes the size as props, and
  // the picture style goes to the view around it.
  return (
    <View style={everyElementImageStyle}>
      <SvgUri uri={part.src} {...size} />
    </View>
  )
}

const styles = StyleSheet.create({newLink: {textDecorationLine: 'underline'}})
