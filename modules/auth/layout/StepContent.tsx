/*
 * Makes the body of a step scroll. A tap on a button inside works even while the keyboard is open.
 */
import type {PropsWithChildren} from 'react'
import {ScrollView, StyleSheet} from 'react-native'

export function StepContent({centered, children}: PropsWithChildren<{centered?: boolean}>) {
  return (
    <ScrollView
      style={styles.area}
      contentContainerStyle={centered && styles.centered}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  )
}

/**
 * Growing to the full height gives short content room to be centred in.
 */
const styles = StyleSheet.create({
  area: {flex: 1, width: '100%'},
  centered: {flexGrow: 1, alignItems: 'center', justifyContent: 'center'},
})
