import {useMergeState, useMount, usePersistCallback} from '@vandro/hooks'
import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {noop} from '@vandro/utils'
import {useCallback, useEffect} from 'react'
import {smsRetriever} from '~/platform/smsRetriever'
import {IS_ANDROID} from './platformFlags'

interface SmsError {
  type: string
  message: string
}

interface Callbacks {
  onSuccess?(code: string): void
  onError?(error: SmsError): void
}

interface State {
  /** Goes to the gateway, which ends its SMS with it: only such an SMS is handed to the app. */
  appHash: string
  smsCode: string
  isLoading: boolean
  isListening: boolean
  /** For developers. The specialist is not told, and types the code. */
  error?: string
  status?: unknown
}

/** Listens for an SMS with a code while the screen lives: again after each code, and after a failure once `reset`. */
export function useSMSRetriever({onSuccess, onError}: Callbacks = {}) {
  const [state, merge] = useMergeState<State>({appHash: '', smsCode: '', isLoading: true, isListening: false})
  const {isLoading, isListening, error} = state
  const isReady = !isLoading && !error

  const startListening = useCallback(async () => {
    if (!IS_ANDROID) return
    merge({error: undefined, isListening: true})
    try {
      await smsRetriever.startListener()
    } catch (failure) {
      debugConsole.error('Failed to start SMS listener:', failure)
      merge({error: `SMS retrieval failed: ${failure}`, isListening: false})
      // For whoever starts it by hand: the hook itself needs only the state.
      throw failure
    }
  }, [merge])

  const stopListening = useCallback(() => {
    if (!IS_ANDROID) return
    merge({error: undefined, isListening: false})
    smsRetriever.stopListener().catch(failure => {
      debugConsole.error('Failed to stop SMS listener:', failure)
      merge({error: `Failed to stop listener: ${failure}`})
    })
  }, [merge])

  const takeCode = usePersistCallback((smsCode: string) => {
    merge({smsCode, isListening: false, error: undefined})
    onSuccess?.(smsCode)
  })
  const takeError = usePersistCallback((event: SmsError) => {
    merge({error: `${event.type}: ${event.message}`, isListening: false})
    onError?.(event)
    debugConsole.error('SMS Error:', event)
  })

  useMount(() => {
    void initialize().then(found => merge({...found, isLoading: false}))
    if (!IS_ANDROID) return
    const subscriptions = [smsRetriever.onCode(takeCode), smsRetriever.onError(takeError)]
    return () => {
      stopListening()
      for (const end of subscriptions) end()
    }
  })

  useEffect(() => {
    if (isReady && !isListening) startListening().catch(noop)
  }, [isReady, isListening, startListening])

  function reset() {
    merge({smsCode: ''})
    stopListening()
  }

  return {...state, isReady, hasError: Boolean(error), startListening, stopListening, reset}
}

async function initialize(): Promise<Partial<State>> {
  if (!IS_ANDROID) return {error: 'SMS Retriever is only supported on Android'}
  try {
    return {appHash: await smsRetriever.getAppHash(), status: await smsRetriever.getStatus()}
  } catch (failure) {
    debugConsole.error('Failed to initialize SMS Retriever:', failure)
    return {error: `Initialization failed: ${failure}`}
  }
}
