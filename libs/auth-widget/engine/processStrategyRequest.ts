import isError from 'lodash/isError'
import {FrontError} from '../errors/FrontError'
import {getFrontErrorFromException} from '../errors/getFrontErrorFromException'
import {showError} from '../errors/wrapStrategyErrorInAnswer'
import type {StrategyNotifier} from '../state/strategyNotifications'
import {GqlError} from '../transport/gqlErrors'
import type {ErrorAnswer, ResultRecord} from '../types'

type StrategyField = 'authStrategyStart' | 'authStrategyUse'

export interface NotifyOptions {
  /** Off where an empty answer is no error. */
  notifyRetryOnNull?: boolean
  notifyLoading?: boolean
}

interface StrategyRequest extends NotifyOptions {
  key: StrategyField
  request: Promise<Partial<Record<StrategyField, ResultRecord | null>> | null>
  notifier: StrategyNotifier
  loginUrlFetcher(loginUrl: string): Promise<unknown>
}

/** Turns the answer of one strategy call into notifications. Gives its record, or nothing when there is none. */
export async function processStrategyRequest(call: StrategyRequest): Promise<ResultRecord | undefined> {
  const {key, request, notifier, notifyRetryOnNull = true, notifyLoading = true} = call
  const setLoading = (name: 'startLoading' | 'stopLoading') => notifyLoading && notifier.notify(name, {})

  try {
    await setLoading('startLoading')
    const record = (await request)?.[key] ?? undefined
    if (record) await notifyResult(record.result, call)
    else if (notifyRetryOnNull) await showError(notifier, new FrontError({code: 'FRONT_NO_RESULT'}))
    await setLoading('stopLoading')
    return record
  } catch (failure) {
    if (isSilent(failure)) return undefined
    await showError(notifier, getFrontErrorFromException(failure))
    await setLoading('stopLoading')
    return undefined
  }
}

async function notifyResult(result: ResultRecord['result'], {notifier, loginUrlFetcher}: StrategyRequest) {
  const kind: string = result.__typename
  switch (result.__typename) {
    case 'AuthStrategyResultSuccess':
      if (result.auth?.loginUrl) await loginUrlFetcher(result.auth.loginUrl)
      return notifier.notify('success', result)
    case 'AuthStrategyResultRetry':
      return notifier.notify('error', result)
    case 'AuthStrategyResultError':
      return notifier.notify(failureOf(result.answer), result)
    default:
      return showError(
        notifier,
        new FrontError({code: 'FRONT_CATCHED', originalMessage: `Unknown result __typename = '${kind}'`}),
      )
  }
}

function failureOf({errors, askForSupport}: ErrorAnswer) {
  if (errors?.some(({code}) => code === 'FAILED_MTS_ID_LOGIN')) return 'mtsIdError'
  return askForSupport ? 'askForSupportForm' : 'fatal'
}

/** HTTP's status for what another request is holding. */
const LOCKED = 423

/**
 * Nothing is told of a request that another has overtaken: the loading flag is that one's. What is thrown without being
 * an error counts as such an end.
 */
const isSilent = (failure: unknown) =>
  !isError(failure) ||
  failure.name === 'AbortError' ||
  (failure instanceof GqlError && failure.$original[0]?.extensions?.statusCode === LOCKED)
