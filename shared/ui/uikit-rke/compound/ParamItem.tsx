/*
 * Lays out a label and its value at opposite ends of one row. The value is a paragraph of parts,
 * which all get the same bold, centred style and the colour of the tone. Without a value only the
 * label is drawn.
 */
import {StyleSheet, View} from 'react-native'
import {DEFAULT_BORDER_RADIUS} from '../styles/constants'
import {GlobalStyles} from '../styles/GlobalStyles'
import {INDENTS} from '../styles/INDENTS'
import {Typography} from '../styles/Typography'
import {Text} from '../text/Text'
import {CompoundBlockText} from './CompoundText'
import type {CompoundBlockItem} from './compoundTypes'
import {toneFill, toneText} from './tone'

export function ParamItem({item: {label, value, valueType}}: {item: CompoundBlockItem}) {
  // The fill decides on the pill as a whole: with undefined the wrapper gets no style, so a value
  // of the "DEFAULT" tone has no padding or corners either.
  const backgroundColor = toneFill(valueType)
  return (
    <View style={styles.row}>
      <View style={GlobalStyles.flex1}>
        <Text>{label}</Text>
      </View>
      {value && (
        <CompoundBlockText
          parts={value}
          wrapperStyle={backgroundColor && [styles.pill, {backgroundColor}]}
          everyElementStyle={[styles.value, toneText(valueType)]}
          everyElementImageStyle={styles.picture}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 5},
  pill: {
    borderRadius: DEFAULT_BORDER_RADIUS,
    paddingHorizontal: INDENTS.NEW_PADDING_HALVED,
    paddingVertical: INDENTS.NEW_TINY_PADDING,
  },
  value: {...Typography.body.m.bold, textAlign: 'center'},
  picture: {minHeight: 15, resizeMode: 'contain'},
})
