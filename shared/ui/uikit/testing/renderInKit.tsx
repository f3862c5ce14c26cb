/*
 * Renders components and hooks for tests inside the providers that the kit relies on, with the
 * theme innermost; both helpers share `KitWrapper`.
 */
import {render, renderHook} from '@testing-library/react'
import type {PropsWithChildren, ReactElement} from 'react'
import {ScreenProvider} from '~/platform/screen'
import {WindowAdditionalInsetsProvider} from '../insets/WindowAdditionalInsetsProvider'
import {ThemeProvider} from '../theme/ThemeProvider'

export function KitWrapper({children}: PropsWithChildren) {
  return (
    <ScreenProvider>
      <WindowAdditionalInsetsProvider>
        <ThemeProvider>{children}</ThemeProvider>
      </WindowAdditionalInsetsProvider>
    </ScreenProvider>
  )
}

/** For component tests: draws with the insets and the theme around. */
export const renderInKit = (element: ReactElement) => render(element, {wrapper: KitWrapper})

/**
 * The hook gets no arguments: change what it reads from outside, then call `rerender` if that
 * change doesn't redraw by itself.
 */
export const renderHookInKit = <Result,>(useIt: () => Result) => renderHook(useIt, {wrapper: KitWrapper})
