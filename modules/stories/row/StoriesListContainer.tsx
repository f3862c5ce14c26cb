/*
 * Gives the row one fixed height, so that the content below stays put when the skeleton makes way
 * for the feed.
 */
import type {PropsWithChildren} from 'react'
import {StyleSheet, View} from 'react-native'
import {STORIES_HEIGHT} from '../sizes'

export function StoriesListContainer({testID, children}: PropsWithChildren<{testID?: string}>) {
  return (
    <View testID={testID} style={styles.box}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({box: {height: STORIES_HEIGHT, justifyContent: 'center'}})
