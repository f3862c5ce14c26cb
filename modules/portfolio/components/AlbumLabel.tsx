import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'

interface Props {
  name: string
  photoCount: number
  isDimmed?: boolean
}

/** An album's name and size in one line. A long name is cut, the size never. */
export function AlbumLabel({name, photoCount, isDimmed}: Props) {
  return (
    <View style={[styles.line, isDimmed && styles.dimmed]}>
      <Typography font="BodyL" numberOfLines={1} style={styles.name}>
        {name}
      </Typography>
      <Typography font="BodyL" color="textHint" style={styles.count}>{`${photoCount} фото`}</Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: 8, maxWidth: '100%'},
  name: {flexShrink: 1},
  count: {flexShrink: 0},
  dimmed: {opacity: 0.4},
})
