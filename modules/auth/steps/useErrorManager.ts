import {checkNetworkConnection, OFFLINE_TEXT} from '@vandro/ke-common/loading/checkNetworkConnection'
import {useEffect} from 'react'
import {type AnswerError, textOfFrontError} from '~/libs/auth-widget'
import {showToast} from '~/shared/ui/uikit'

export const joinMessages = (errors: AnswerError[]) =>
  errors.map(({code, message}) => textOfFrontError(code) ?? message).join('\n')

/** Tells of each answer's errors in one toast. `onErrors` has to keep its identity. */
export function useErrorManager(errors: AnswerError[], showsToast = true, onErrors?: () => unknown) {
  useEffect(() => {
    if (errors.length === 0) return
    onErrors?.()
    void describe(errors).then(text => {
      if (showsToast && text) showToast(text, {design: 'danger', permanent: false})
    })
  }, [errors, showsToast, onErrors])
}

/** The widget can't tell a lost connection from other failures of a request. */
const REQUEST_FAILURES = ['FRONT_CATCHED', 'FRONT_GQL_ERROR']

async function describe(errors: AnswerError[]) {
  const mayBeOffline = errors.some(({code}) => REQUEST_FAILURES.includes(code))
  const isOffline = mayBeOffline && !(await checkNetworkConnection())
  return isOffline ? OFFLINE_TEXT : joinMessages(errors)
}
