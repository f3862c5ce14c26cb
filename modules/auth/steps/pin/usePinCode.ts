import {useRef, useState} from 'react'
import type {AnswerError} from '~/libs/auth-widget'
import {AuthAnalytics} from '../../AuthAnalytics'

export const PIN_CODE_LENGTH = 4

/** The code so far. It is submitted as soon as it is whole. */
export function usePinCode(onSubmit: (code: string) => Promise<void>, errors: AnswerError[]) {
  const [code, setCode] = useState('')
  const [submitted, setSubmitted] = useState<{code: string; earlierErrors: AnswerError[]}>()
  const underWay = useRef<string>(undefined)

  async function enter(text: string) {
    if (code === '' && text.length === 1) AuthAnalytics.AuthPasswordInput()
    setCode(text)
    // The keyboard's autofill and the SMS retriever bring the same code. A second request would abort the first,
    // which may have used the code up.
    if (text.length !== PIN_CODE_LENGTH || text === underWay.current) return

    AuthAnalytics.AuthPasswordSubmit('')
    setSubmitted({code: text, earlierErrors: errors})
    underWay.current = text
    try {
      await onSubmit(text)
    } finally {
      if (underWay.current === text) underWay.current = undefined
    }
  }

  const hasFailed = code === submitted?.code && errors !== submitted.earlierErrors && errors.length > 0
  const isRefused = hasFailed && errors.some(({param}) => param === 'pincode')
  return {code, enter, isRefused, isUnchecked: hasFailed && !isRefused}
}
