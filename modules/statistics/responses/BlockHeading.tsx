/*
 * Draws the heading of a statistics block, the title above its smaller description; both texts are
 * rendered as given, without a check for empty strings.
 */
import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'

export function BlockHeading({title, description}: {title: string; description: string}) {
  return (
    <View style={styles.heading}>
      <Typography font="HeadingS" color="g500">
        {title}
      </Typography>
      <Typography font="BodyS" color="g450">
        {description}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({heading: {gap: 4, marginTop: 4}})
