/*
 * Draws a row with an icon and a text, where one flag picks both the icon and its theme colour: a
 * tick in the success colour or a cross in the error colour.
 */
import {type StyleProp, StyleSheet, type TextStyle, View} from 'react-native'
import {useTheme} from '~/shared/ui/uikit'
import {Icon16CheckCircleSolid, Icon16XCloseCircleSolid} from '~/shared/ui/uikit/icons'
import {Text} from '~/shared/ui/uikit-rke'

interface Props {
  isGood: boolean
  text?: string | null
  textStyle?: StyleProp<TextStyle>
}

/** A text behind a tick or a cross. */
export function Verdict({isGood, text, textStyle}: Props) {
  const {colors} = useTheme()
  return (
    <View style={styles.row}>
      {isGood ? (
        <Icon16CheckCircleSolid color={colors.success500} />
      ) : (
        <Icon16XCloseCircleSolid color={colors.error500} />
      )}
      <Text style={[styles.text, textStyle]}>{text}</Text>
    </View>
  )
}

/**
 * Shrinking lets a long text wrap inside the row instead of running past its edge. A caller's
 * textStyle is applied after this and wins.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  text: {flexShrink: 1},
})
