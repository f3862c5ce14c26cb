import {useMemo} from 'react'
import {os} from '~/platform/os'
import {useInsets} from '~/platform/screen'
import {useWindowAdditionalInsetsData} from './WindowAdditionalInsetsProvider'
import {addBottomMargin, type WindowInsets} from './windowInsets'

/** How far content must keep from the top and the bottom of the screen. */
export function useWindowInsets({withoutAdditionalInsets = false} = {}): WindowInsets {
  const {top, bottom} = useInsets()
  const margins = useWindowAdditionalInsetsData()
  return useMemo(
    () =>
      withoutAdditionalInsets
        ? {top, bottom, additionalBottom: 0, state: 'withoutAdditionalInsets'}
        : addBottomMargin(os.name, {top, bottom}, margins),
    [top, bottom, margins, withoutAdditionalInsets],
  )
}
