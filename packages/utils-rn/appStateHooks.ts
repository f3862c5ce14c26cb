/*
 * Tells components about the app's state, as a callback on return or as a value that redraws them.
 */
import {useEffect, useRef, useSyncExternalStore} from 'react'
import {appState} from '~/platform/appState'

/** Calls back each time the app returns to the front. */
export function useForegroundEffect(callback: () => void) {
  const lastState = useRef(appState.current())
  useEffect(
    () =>
      appState.subscribe(state => {
        // The ref outlives a new subscription, and background, inactive, active calls back once,
        // at the last step.
        const wasAway = lastState.current === 'inactive' || lastState.current === 'background'
        lastState.current = state
        if (wasAway && state === 'active') callback()
      }),
    [callback],
  )
}

export const useIsAppForeground = () =>
  useSyncExternalStore(appState.subscribe, appState.current) === 'active'
