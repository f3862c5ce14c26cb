import {checkNetworkConnection, OFFLINE_TEXT} from '@vandro/ke-common/loading/checkNetworkConnection'
import {useEffect} from 'react'
import type {AnswerError} from '~/libs/auth-widget'
import {showToast} from '~/shared/ui/uikit'

export const joinMessages = (errors: AnswerError[]) => errors.map(({message}) => message).join('\n')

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

async function describe(errors: AnswerError[]) {
  const isOffline = errors.some(({code}) => code === 'FRONT_CATCHED') && !(await checkNetworkConnection())
  return isOffline ? OFFLINE_TEXT : joinMessages(errors)
}
