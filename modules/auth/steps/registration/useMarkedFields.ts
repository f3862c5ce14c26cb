/*
 * Keeps the names of the fields that look wrong. A new `errors` array replaces the whole list, and
 * any new list that holds the agreement shows a toast.
 */
import {useEffect, useState} from 'react'
import type {AnswerError} from '~/libs/auth-widget'
import {showToast} from '~/shared/ui/uikit'

export const AGREEMENT = 'agree'

/** The fields that are shown as wrong: those that the gateway has named, until they are touched. */
export function useMarkedFields(errors: AnswerError[]) {
  const [marked, setMarked] = useState<string[]>([])

  // Errors without a `param` drop out: 'name' and undefined give ['name']. An empty array clears
  // every mark.
  useEffect(() => setMarked(errors.flatMap(({param}) => param || [])), [errors])

  useEffect(() => {
    if (!marked.includes(AGREEMENT)) return
    showToast('Примите условия оферты и сервиса, чтобы продолжить регистрацию', {
      design: 'danger',
      permanent: false,
      duration: 3000,
    })
  }, [marked])

  return {
    isMarked: (field: string) => marked.includes(field),
    // Makes a new array even for the same field, so each refused submit shows the toast again.
    markOnly: (field: string) => setMarked([field]),
    unmark(field: string) {
      // An unmarked field leaves the list as it is. A new array here would run the toast effect
      // again while the agreement is marked.
      if (marked.includes(field)) setMarked(marked.filter(other => other !== field))
    },
  }
}
