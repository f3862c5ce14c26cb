import type {PropsWithChildren} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {INDENTS} from '../../styles/INDENTS'

/** Runs out to the edges of the screen, while its first and last cards keep to the screen's margins. */
export function WideList({children}: PropsWithChildren) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.line}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  line: {paddingVertical: 4, marginHorizontal: -INDENTS.NEW_PADDING},
  content: {paddingHorizontal: INDENTS.NEW_PADDING},
})
