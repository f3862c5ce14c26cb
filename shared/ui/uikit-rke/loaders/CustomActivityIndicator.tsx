/*
 * Shows a spinner, by default in the middle of a layer that covers the parent with the theme's
 * background. Layer and background are switched separately, and the caller's style comes after
 * both.
 */
import {located} from '@vandro/utils'
import {ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View} from 'react-native'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'

/** Test drivers find it by either name. */
const LOCATOR = 'activity_indicator'

interface Props extends Pick<ActivityIndicatorProps, 'color' | 'size' | 'style'> {
  /** Covers its parent. */
  modal?: boolean
  /**
   * Leaves out the background, so that what lies beneath the layer stays visible.
   */
  transparent?: boolean
}

/**
 * A spinner within the flow needs `modal={false}`, which drops the centring and the `zIndex` along
 * with the covering.
 */
export function CustomActivityIndicator({
  modal = true,
  transparent,
  color = 'black',
  size = 'large',
  style,
}: Props) {
  const styles = useStyleSheet(activityIndicationStylesheet)
  return (
    <View style={[modal && styles.modalLayer, !transparent && styles.background, style]}>
      <ActivityIndicator color={color} size={size} {...located(LOCATOR)} />
    </View>
  )
}

/**
 * `ModalActivitiInticator` takes `modalLayer` from here too, so a change to it shows in both.
 */
export const activityIndicationStylesheet = createStyleSheet(({theme}) => ({
  modalLayer: {
    ...StyleSheet.absoluteFill,
    flex: 1,
    zIndex: 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  background: {backgroundColor: theme.colors.g100},
}))
