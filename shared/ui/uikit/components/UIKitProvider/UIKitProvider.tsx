/*
 * Nests the kit's providers around the app: window insets outside, then the theme, then the
 * gesture type.
 */
import type {ComponentProps, PropsWithChildren} from 'react'
import {WindowAdditionalInsetsProvider} from '../../insets/WindowAdditionalInsetsProvider'
import {ThemeProvider} from '../../theme/ThemeProvider'
import {GestureTypeProvider} from '../Button/GestureTypeProvider'

export interface UIKitProviderProps extends PropsWithChildren {
  /**
   * `children` is left out because `UIKitProvider` passes its own.
   */
  insetsProviderData?: Omit<ComponentProps<typeof WindowAdditionalInsetsProvider>, 'children'>
  themeProviderData?: Pick<ComponentProps<typeof ThemeProvider>, 'theme'>
  /**
   * Decides which variant `TouchableScale` draws; with the default "native" its `onPressWorklet`
   * is never run.
   */
  gestureTypeProviderData?: ComponentProps<typeof GestureTypeProvider>['value']
  /** Repaints and outlines all that is drawn from the kit. */
  _internal_isHighlightOn?: boolean
}

/** All that the kit needs above it, except the `ScreenProvider` of `platform/screen`. */
export function UIKitProvider({
  insetsProviderData,
  themeProviderData,
  gestureTypeProviderData = 'native',
  _internal_isHighlightOn = false,
  children,
}: UIKitProviderProps) {
  // A data object that was not given spreads as no props at all.
  return (
    <WindowAdditionalInsetsProvider {...insetsProviderData}>
      <ThemeProvider {...themeProviderData} _internal_isHighlightOn={_internal_isHighlightOn}>
        <GestureTypeProvider value={gestureTypeProviderData}>{children}</GestureTypeProvider>
      </ThemeProvider>
    </WindowAdditionalInsetsProvider>
  )
}
