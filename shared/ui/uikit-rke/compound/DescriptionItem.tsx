/*
 * Draws a description as a bubble filled by its tone, with a tip picture under its far end. The
 * "DEFAULT" tone has neither fill nor tip, so its words stand plain, without the bubble's padding.
 */
import {Image, StyleSheet, View} from 'react-native'
import {controlPictures} from '../pictures/controlPictures'
import {DEFAULT_BORDER_RADIUS} from '../styles/constants'
import {INDENTS} from '../styles/INDENTS'
import {CompoundBlockText} from './CompoundText'
import {type CompoundBlockItem, ValueType} from './compoundTypes'
import {toneFill, toneText} from './tone'

export function DescriptionItem({item: {value, descriptionType}}: {item: CompoundBlockItem}) {
  const backgroundColor = toneFill(descriptionType)
  // Only the negative tone recolours the tip to match its bubble; with undefined the picture keeps
  // its own colours.
  const tipTint = descriptionType === ValueType.NEGATIVE ? backgroundColor : undefined
  return (
    <View>
      <View style={backgroundColor && [styles.bubble, {backgroundColor}]}>
        {value && <CompoundBlockText parts={value} everyElementStyle={toneText(descriptionType)} />}
      </View>
      {descriptionType !== ValueType.DEFAULT && (
        <Image source={controlPictures.descriptionBottomTip} tintColor={tipTint} style={styles.tip} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: {borderRadius: DEFAULT_BORDER_RADIUS, padding: INDENTS.NEW_SMALL_PADDING},
  tip: {alignSelf: 'flex-end', marginRight: 50},
})
