import {useCallback, useEffect} from 'react'
import {back} from '~/platform/back'
import {IS_ANDROID} from './platformFlags'

interface ScreenNavigation {
  isFocused(): boolean
  goBack(): void
}

function useBackPress(handle: () => boolean) {
  useEffect(() => (IS_ANDROID ? back.subscribe(handle) : undefined), [handle])
}

/** Takes every press, also while another screen is in front. */
export function useHardwareBack(handler: () => void) {
  useBackPress(
    useCallback(() => {
      handler()
      return true
    }, [handler]),
  )
}

/** Takes the presses while the screen is in front; without a handler it swallows them. */
export function useCustomHardwareBackButtonHandler(
  navigation: Pick<ScreenNavigation, 'isFocused'>,
  handler?: () => void,
) {
  useBackPress(
    useCallback(() => {
      if (!navigation.isFocused()) return false
      handler?.()
      return true
    }, [navigation, handler]),
  )
}

export function useHardwareBackButtonAvailable(navigation: ScreenNavigation, isAvailable: boolean) {
  const goBack = useCallback(() => navigation.goBack(), [navigation])
  useCustomHardwareBackButtonHandler(navigation, isAvailable ? goBack : undefined)
}
