import {IS_IOS} from '@vandro/utils-rn'
import {Text as PlainText, type TextProps as PlainTextProps, StyleSheet} from 'react-native'
import {MAX_TEXT_LINES} from '~/platform/textLines/MAX_TEXT_LINES'
import {COLORS} from '../colors/COLORS'
import {GlobalStyles} from '../styles/GlobalStyles'
import {Typography} from '../styles/Typography'

const MAX_FONT_SIZE_MULTIPLIER = 1.2

/** Of two flags that are both set, the later one here wins. */
const LOOKS = [
  ['bold', Typography.body.m.bold],
  ['small', Typography.body.m.regular],
  ['h1', GlobalStyles.h1],
  ['h2', GlobalStyles.h2],
  ['hXL', GlobalStyles.hXL],
  ['header24', Typography.title.m.bold],
  ['header22', Typography.title.m.bold],
  ['header18', Typography.title.s.bold],
  ['regular15', Typography.body.m.regular],
  ['small13', Typography.caption.m.regular],
  ['preview', Typography.body.m.regular],
  ['muted', GlobalStyles.mutedText],
  ['whiteBackgroundForIOS', IS_IOS && {backgroundColor: 'white'}],
  ['link', GlobalStyles.linkText],
] as const

type Flags = Partial<Record<(typeof LOOKS)[number][0], boolean>>

type HandedOn =
  | 'children'
  | 'style'
  | 'numberOfLines'
  | 'ellipsizeMode'
  | 'onPress'
  | 'allowFontScaling'
  | 'onLayout'
  | 'selectable'
  | 'testID'
  | 'accessibilityLabel'

export interface TextProps extends Flags, Pick<PlainTextProps, HandedOn> {
  /** Wins over every flag. */
  textColor?: string
}

/** Doesn't grow with the phone's font size, unless `allowFontScaling` is set. */
export function Text(props: TextProps) {
  const {textColor, numberOfLines = MAX_TEXT_LINES, allowFontScaling} = props
  const looks = LOOKS.map(([flag, look]) => props[flag] && look)
  return (
    <PlainText
      style={[styles.text, looks, textColor ? {color: textColor} : null, props.style]}
      numberOfLines={numberOfLines}
      ellipsizeMode={props.ellipsizeMode}
      allowFontScaling={allowFontScaling}
      maxFontSizeMultiplier={allowFontScaling ? MAX_FONT_SIZE_MULTIPLIER : 1}
      selectable={props.selectable}
      testID={props.testID}
      accessibilityLabel={props.accessibilityLabel}
      onLayout={props.onLayout}
      onPress={props.onPress}
    >
      {props.children}
    </PlainText>
  )
}

const styles = StyleSheet.create({text: {...Typography.body.m.regular, color: COLORS.g500}})
