export {useIsFocused} from '@react-navigation/native'
export {useForegroundEffect, useIsAppForeground} from './appStateHooks'
export {
  useCustomHardwareBackButtonHandler,
  useHardwareBack,
  useHardwareBackButtonAvailable,
} from './backButtonHooks'
export {compareImageSource} from './compareImageSource'
export {useFocusEffect, useIsFocusedRef} from './focusHooks'
export {friendlyErrorAlert} from './friendlyErrorAlert'
export {GeoPositionError} from './GeoPositionError'
export {isFileExists} from './isFileExists'
export {callPhoneNumber, getPhoneUri, goToSettingsIos, openLink, tryOpenLink} from './links'
export {NavigationCommonContext, useNavigationCommonContext} from './NavigationCommonContext'
export {NavigationCommonContextProvider} from './NavigationCommonContextProvider'
export {NavigationCommonResetContainer} from './NavigationCommonResetContainer'
export {NavigationContainerConnected} from './NavigationContainerConnected'
export {
  ANDROID_LOLLIPOP_API_VERSION,
  getPlatformGestureEnabled,
  IS_ANDROID,
  IS_ANDROID_10,
  IS_ANDROID_10_AND_BELOW,
  IS_IOS,
  isAndroid,
  isIOS,
  majorIOSVersion,
  osVersion,
  platformSelect,
} from './platformFlags'
export {
  BooleanAnimationPresets,
  useBooleanAnimatedValue,
  useBooleanCustomizableAnimatedValue,
} from './useBooleanAnimatedValue'
export {useFocusedRowInView} from './useFocusedRowInView'
export {useIsCrampedByKeyboard} from './useIsCrampedByKeyboard'
export {useKeyboardHeight} from './useKeyboardHeight'
export {useSMSRetriever} from './useSMSRetriever'
export {useTruncatedText} from './useTruncatedText'
