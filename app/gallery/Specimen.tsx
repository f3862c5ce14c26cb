import type {PropsWithChildren} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {light} from '~/shared/ui/uikit/tokens/colors'

interface Props extends PropsWithChildren {
  title: string
  /** Side by side, for small things. */
  inRow?: boolean
}

/** One part of the kit in some of its states, under a caption. */
export function Specimen({title, inRow, children}: Props) {
  return (
    <View style={styles.specimen}>
      <Text style={styles.title}>{title}</Text>
      <View style={[styles.states, inRow && styles.row]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  specimen: {paddingHorizontal: 16, paddingVertical: 12, gap: 8},
  title: {fontSize: 12, color: light.textSecondary},
  states: {gap: 8},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
})
