import {StyleSheet, View} from 'react-native'
import {
  type ClusterPlacemark,
  convertClusterCountToText,
  getClusterSizeByCount,
} from '~/entities/ke-orders-entity'
import {Typography, useTheme} from '~/shared/ui/uikit'

const ACTIVE_SCALE = 1.2
/** How far the drop's tip reaches below the circle, in heights of it. */
const TIP = 0.2

/** A circle with the number of its orders; while active, a larger drop. */
export function ClusterContent({data: {count, isActive, isViewed}}: {data: ClusterPlacemark}) {
  const {colors} = useTheme()
  const size = getClusterSizeByCount(count) * (isActive ? ACTIVE_SCALE : 1)
  const backgroundColor = isViewed && !isActive ? colors.g450 : colors.g500
  return (
    <View
      style={[
        styles.circle,
        {width: size, height: size, borderRadius: size / 2, backgroundColor},
        isActive && {borderBottomRightRadius: 0, marginBottom: size * TIP},
      ]}
    >
      <Typography font="HeadingXXS" color="g100" style={styles.count}>
        {convertClusterCountToText(count)}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  circle: {alignItems: 'center', justifyContent: 'center', transform: [{rotate: '45deg'}]},
  count: {transform: [{rotate: '-45deg'}]},
})
