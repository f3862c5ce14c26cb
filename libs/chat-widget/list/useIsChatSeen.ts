import {useIsScreenInFront} from '@vandro/rke-navigation/useIsScreenCovered'
import {useSyncExternalStore} from 'react'
import {appState} from '~/platform/appState'

/** Whether the specialist has this chat before his eyes: no card, sheet, other chat or other app lies over it. */
export function useIsChatSeen() {
  const isAppInFront = useSyncExternalStore(appState.watchFront, appState.isInFront)
  return useIsScreenInFront() && isAppInFront
}
