import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {updates} from '~/platform/updates'
import {useUpdates} from '~/platform/updates/useUpdates'
import {logUpdateFailure} from '../logUpdateFailure'
import {hasSyncFailedAtom} from '../syncAtStartUp'
import {nextSplashState, type SplashState} from './nextSplashState'
import {FINISHING_MS} from './timings'
import {noteUncovered} from './uncovered'

/** Holds the app back until it is known that no update is mandatory, and reloads it into one that is. */
export function useExpoUpdatesMandatory() {
  const client = useUpdates()
  const isWaitInVain = useAtomValue(hasSyncFailedAtom) || !updates.launch().isEnabled
  const [isReloading, setReloading] = useState(false)

  // Worked out while drawing: a check that has ended before the first screen costs that screen no frame.
  const [shown, setShown] = useState<SplashState>(() => nextSplashState('white', client, isWaitInVain))
  const splashState = isReloading ? shown : nextSplashState(shown, client, isWaitInVain)
  if (splashState !== shown) setShown(splashState)

  useEffect(() => {
    if (splashState === 'hidden') noteUncovered()
    if (splashState !== 'finishing') return
    const timer = setTimeout(() => {
      setReloading(true)
      updates.reload().catch(error => {
        logUpdateFailure('reloadAsync at CodePushSplashScreen', error)
        setShown('hidden')
      })
    }, FINISHING_MS)
    return () => clearTimeout(timer)
  }, [splashState])

  return {
    splashState,
    shouldRenderSplash: splashState !== 'hidden',
    shouldFinishAnimation: splashState === 'finishing',
    /** The download goes on, and the update runs from a later start. */
    onSkip: () => setShown('hidden'),
  }
}
