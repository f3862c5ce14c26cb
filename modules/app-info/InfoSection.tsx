/*
 * Draws name and value pairs as rows in one padded column. In a row with a name the value goes to
 * the right edge; without one, the bold value stands alone.
 */
import {StyleSheet, View} from 'react-native'
import {INDENTS, Text} from '~/shared/ui/uikit-rke'
import type {InfoRow} from './infoRows'

/**
 * The key is the name, or the value when the name is empty, so these must differ within one
 * section.
 */
export function InfoSection({rows}: {rows: InfoRow[]}) {
  return (
    <View style={styles.section}>
      {rows.map(({name, value}) => (
        <View key={name || value} style={styles.row}>
          {!!name && <Text style={styles.name}>{name}</Text>}
          <Text bold style={[styles.value, !!name && styles.atRight]}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  section: {padding: INDENTS.NEW_PADDING, gap: INDENTS.NEW_PADDING_HALVED},
  row: {flexDirection: 'row', gap: INDENTS.NEW_PADDING},
  name: {flexGrow: 1, flexShrink: 0},
  value: {flexShrink: 1},
  atRight: {textAlign: 'right'},
})
