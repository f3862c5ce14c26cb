import {
  BaseNavigationBarFactory,
  BaseNavigationBarStyles,
  NAVIGATION_BAR_THEME,
  useRkeNavigation,
} from '@vandro/rke-navigation'
import {type ReactNode, useLayoutEffect} from 'react'
import {getNavigationTitle} from '../gallery/getNavigationTitle'

interface Header {
  isInSelectMode: boolean
  selectedCount: number
  /** Each new element draws the header again. */
  rightComponent: ReactNode
  shadowEnabled?: boolean
}

/** The header above a photo grid. While photos are being selected it is grey, and counts them in place of the back button. */
export function useSelectModeHeader({
  isInSelectMode,
  selectedCount,
  rightComponent,
  shadowEnabled = false,
}: Header) {
  const navigation = useRkeNavigation()
  useLayoutEffect(() => {
    const header = BaseNavigationBarFactory({
      title: getNavigationTitle(isInSelectMode, selectedCount),
      rightComponent,
      shadowEnabled,
      useStatusBarOnAndroid: true,
      ...(isInSelectMode && {
        leftComponent: null,
        titleContainerStyle: BaseNavigationBarStyles.titleContainerWithoutBackButton,
        theme: NAVIGATION_BAR_THEME.LIGHT_GREY,
      }),
    })
    navigation.setOptions({header})
  }, [navigation, isInSelectMode, selectedCount, rightComponent, shadowEnabled])
}
