/*
 * Carries the margins that `useWindowInsets` adds to the safe area's bottom. The provider fills in
 * what its caller leaves out, and the hook hands the record to whatever is drawn inside.
 */
import {createContext, type PropsWithChildren, useContext, useMemo} from 'react'
import type {AdditionalInsets} from './windowInsets'

export const WindowAdditionalInsetsContext = createContext<AdditionalInsets | undefined>(undefined)

export type WindowAdditionalInsetsProviderProps = PropsWithChildren<Partial<AdditionalInsets>>

/**
 * A margin left out takes its default, but a 0 that is passed stays 0.
 */
export function WindowAdditionalInsetsProvider({
  insetAndroidWithNavigationBar = 0,
  insetAndroidWithGestureBar = 4,
  insetAndroidWithoutBars = 16,
  insetIOSWithBottomBar = 0,
  insetIOSWithoutBars = 16,
  children,
}: WindowAdditionalInsetsProviderProps) {
  // The record stays the same until a margin changes, so the memo in `useWindowInsets` holds.
  const margins = useMemo(
    () => ({
      insetAndroidWithNavigationBar,
      insetAndroidWithGestureBar,
      insetAndroidWithoutBars,
      insetIOSWithBottomBar,
      insetIOSWithoutBars,
    }),
    [
      insetAndroidWithNavigationBar,
      insetAndroidWithGestureBar,
      insetAndroidWithoutBars,
      insetIOSWithBottomBar,
      insetIOSWithoutBars,
    ],
  )
  return <WindowAdditionalInsetsContext value={margins}>{children}</WindowAdditionalInsetsContext>
}

export function useWindowAdditionalInsetsData() {
  const margins = useContext(WindowAdditionalInsetsContext)
  // Only a missing provider ends here: a record of zeros still passes.
  if (!margins) throw new Error('Undefined WindowAdditionalInsetsContext')
  return margins
}
