/*
 * Draws the strip with the indicator at the top of the sheet and makes it a place to drag by. Its
 * pan feeds the same drag as the content's.
 */
import {type ColorValue, type StyleProp, View, type ViewStyle} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import {createStyleSheet} from '../../../theme/createStyleSheet'
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {useScreenBreakpoint} from '../../../tokens/screenBreakpoint'
import {
  MICRO_BOTTOM_SHEET_BORDER_RADIUS,
  MICRO_BOTTOM_SHEET_BORDER_RADIUS_SMALL,
  SMALL_SCREEN_FULLSCREEN_BOTTOM_SHEET_BORDER_RADIUS,
} from '../constants'
import {useMicroBottomSheetGestureHandlers} from '../gestures/contexts'
import {useSheetPan} from '../gestures/useSheetPan'
import {sheetIndicatorStyle} from '../sheetIndicatorStyle'
import {useMicroBottomSheetHandleStyle} from '../useMicroBottomSheetHandleStyle'

interface Props {
  withInset: boolean
  isFullscreen: boolean
  backgroundColor: ColorValue
  style?: StyleProp<ViewStyle>
}

export function MicroBottomSheetHandle({withInset, isFullscreen, backgroundColor, style}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {height, pickerTop} = useMicroBottomSheetHandleStyle({withInset})
  // Enabled regardless of `enableContentPanningGesture`, so a sheet whose content doesn't pan can
  // still be dragged here.
  const pan = useSheetPan(useMicroBottomSheetGestureHandlers().handlePanGestureHandler, true)

  const smallRadius = isFullscreen
    ? SMALL_SCREEN_FULLSCREEN_BOTTOM_SHEET_BORDER_RADIUS
    : MICRO_BOTTOM_SHEET_BORDER_RADIUS_SMALL
  // At breakpoint `m` the radius is 28 for every sheet; at the others it is 0 for a fullscreen
  // sheet and 24 for the rest.
  const radius = useScreenBreakpoint() === 'm' ? MICRO_BOTTOM_SHEET_BORDER_RADIUS : smallRadius

  // The radii come after `style`, so a caller's values for these two corners are overridden.
  return (
    <GestureDetector gesture={pan}>
      <View
        testID="modal_header"
        style={[
          styles.handle,
          {height, backgroundColor},
          style,
          {borderTopLeftRadius: radius, borderTopRightRadius: radius},
        ]}
      >
        <View style={[styles.indicator, {marginTop: pickerTop}]} />
      </View>
    </GestureDetector>
  )
}

/**
 * The handle lies outside the layout flow, and its `zIndex` keeps it above the content, which is
 * mounted later and reaches under it.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  handle: {
    position: 'absolute',
    top: 0,
    zIndex: 1,
    width: '100%',
    alignItems: 'center',
    overflow: 'hidden',
  },
  indicator: sheetIndicatorStyle(theme.colors.decorMono3),
}))
