import {useIsFocused} from '@react-navigation/native'
import {queryOptions, useQuery} from '@tanstack/react-query'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {useEffect} from 'react'
import type {KEFormState} from '../protocol/formRecords'
import {KEFormsService} from '../protocol/KEFormsService'

const FORMS_PAGE = '@@zelko/forms/FORMS_PAGE'

export interface FormName {
  type: string
  refId: string
  fromPage?: string
}

/** The cache keeps the parts of an answer that equal those of the one before, so only `arrival` tells them apart. */
export interface FormAnswer {
  state?: KEFormState | null
  refId: string
  arrival: number
}

let arrivals = 0

const keyOf = (type: string) => [FORMS_PAGE, type]
const answerOf = (state: FormAnswer['state'], refId: string): FormAnswer => ({
  state,
  refId,
  arrival: ++arrivals,
})

/** Any further request gives the first step again, so nothing but the specialist may start one. */
const Forms = ({type, refId, fromPage}: FormName) =>
  queryOptions({
    queryKey: keyOf(type),
    queryFn: async () =>
      answerOf((await KEFormsService.get({type, stepId: '', refId, fromPage}))?.keForm, refId),
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  })

export function putAnswer({type, refId}: FormName, state: FormAnswer['state']) {
  void queryCache.cancelQueries({queryKey: keyOf(type)})
  queryCache.setQueryData(keyOf(type), answerOf(state, refId))
}

export const dropAnswer = (type: string) => queryCache.removeQueries({queryKey: keyOf(type)})

/** The current step. The cache holds one for each form type; that of another order is never shown. */
export function useFormAnswer(name: FormName, isWanted: boolean) {
  const {type, refId} = name
  const enabled = isWanted && !!type
  const {data, isLoading, error, refetch} = useQuery({...Forms(name), enabled})
  const isForeign = !!data && data.refId !== refId

  // Only the form in front: a page and a sheet of one type would take the answer from each other for ever.
  const mustDiscard = useIsFocused() && enabled && isForeign
  useEffect(() => {
    const cached = queryCache.getQueryData<FormAnswer>(keyOf(type))
    if (mustDiscard && cached && cached.refId !== refId) void queryCache.resetQueries({queryKey: keyOf(type)})
  }, [mustDiscard, type, refId])

  return {answer: isForeign ? undefined : data, isLoading: isLoading || isForeign, error, refetch}
}
