import {useSyncExternalStore} from 'react'
import {StyleSheet, View} from 'react-native'
import {photosOnTheWay} from '~/platform/photoPicker/photosOnTheWay'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Loader} from '../Loader/Loader'
import {TOAST_ZINDEX} from '../Toast/toastDesigns'
import {Typography} from '../Typography/Typography'

/**
 * Says that the chosen photos are still coming. It lets touches through: that may take minutes. It stands over the
 * screens and in every window, so that it is seen from wherever the gallery was opened.
 */
export function PhotosOnTheWay() {
  const styles = useStyleSheet(styleSheet)
  const isShown = useSyncExternalStore(photosOnTheWay.watch, photosOnTheWay.isShown)
  if (!isShown) return null
  return (
    <View style={[StyleSheet.absoluteFill, styles.screen]}>
      <View style={styles.card}>
        <Loader color="g500" />
        <Typography font="BodyL">Загрузка изображения</Typography>
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  screen: {zIndex: TOAST_ZINDEX, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spaces[3],
    margin: theme.spaces[6],
    padding: theme.spaces[4],
    borderRadius: theme.radii.l,
    backgroundColor: theme.colors.backgroundPrimary,
    ...theme.shadows.cardL,
  },
}))
