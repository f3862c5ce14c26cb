/*
 * Layout pieces for the form's elements: a gap, a heading and a labelled switch, none of which
 * keeps state.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {INDENTS, Switch, Text} from '~/shared/ui/uikit-rke'

export function Spacer({height}: {height: number}) {
  return <View style={{height}} />
}

export function Label({children}: {children: ReactNode}) {
  return (
    <Text header18 style={styles.label}>
      {children}
    </Text>
  )
}

interface ToggleRowProps {
  label?: string
  value?: boolean | null
  onChange(value: boolean): void
  testID?: string
}

/**
 * The parent owns the value: a press just reports the new boolean. Null and undefined are drawn as
 * off, so a toggle that was never set needs no default here.
 */
export function ToggleRow({label, value, onChange, testID}: ToggleRowProps) {
  return (
    <View style={styles.toggleRow} testID={testID}>
      <Text style={styles.toggleLabel}>{label}</Text>
      <Switch value={!!value} onValueChange={onChange} />
    </View>
  )
}

const styles = StyleSheet.create({
  label: {marginBottom: INDENTS.NEW_PADDING_HALVED},
  toggleLabel: {flex: 1},
  toggleRow: {flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: INDENTS.NEW_PADDING},
})
