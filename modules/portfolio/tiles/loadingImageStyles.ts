import {StyleSheet} from 'react-native'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

/** For a picture with a spinner or a text over it. */
export const loadingImageStyles = StyleSheet.create({
  container: {position: 'relative'},
  activity: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  textOverlay: {color: COLORS.g100},
})
