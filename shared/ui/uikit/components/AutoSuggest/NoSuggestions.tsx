/*
 * Shows in the middle of an empty list that nothing was found; the list's content must stretch to
 * its height.
 */
import {StyleSheet, View} from 'react-native'
import {Typography} from '../Typography/Typography'

export function NoSuggestions() {
  return (
    <View style={styles.centred}>
      <Typography font="HeadingS" color="textHint">
        Ничего не нашлось
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({centred: {flex: 1, alignItems: 'center', justifyContent: 'center'}})
