/*
 * Acts at once when the app is in front, else at the first change that brings it there.
 */
import type {AppState} from './contract'

export function onceInFront({isInFront, watchFront}: AppState, act: () => void) {
  if (isInFront()) return act()
  const unsubscribe = watchFront(() => {
    if (!isInFront()) return
    // Ends the subscription before `act`, so that a change caused by `act` can't run it again.
    unsubscribe()
    act()
  })
}
