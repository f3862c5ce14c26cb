import {useMount, usePersistCallback} from '@vandro/hooks'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {appState} from '~/platform/appState'
import {unfinished} from './unfinished'

const WAYS_BACK = ['GO_BACK', 'POP']

interface Form<Entered> {
  /** Nothing when there is nothing to lose. */
  read(): Entered | undefined
  restore(entered: Entered): void
  /** Whether it is kept also when the specialist closes the form himself. */
  outlivesClosing?(): boolean
}

/**
 * A form that the specialist hasn't closed himself is kept, and the next one of its subject goes on with what was entered.
 * A push or a link may close it, or the phone that ends the app, or the server that ends the session.
 */
export function useUnfinished<Entered>(subject: string, form: Form<Entered>) {
  const navigation = useRkeNavigation()
  const latest = usePersistCallback(() => form)

  useMount(() => {
    // Taken now: after a log-out it would be the next account's.
    const {entered, keep, forget} = unfinished<Entered>(subject)
    let isRestored = false
    let isClosedByHand = false
    void entered().then(value => {
      isRestored = true
      if (value !== undefined) latest().restore(value)
    })
    const subscriptions = [
      navigation.addListener('beforeRemove', ({data}) => {
        isClosedByHand = WAYS_BACK.includes(data.action.type)
      }),
      // The phone may end an app that is not in front without telling it.
      appState.subscribe(now => now !== 'active' && isRestored && void keep(latest().read())),
    ]
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe()
      if (isClosedByHand && !latest().outlivesClosing?.()) void forget()
      else if (isRestored) void keep(latest().read())
    }
  })
}
