import {usePersistCallback, useUpdateEffect} from '@vandro/hooks'
import {useCallback, useEffect, useRef, useState} from 'react'
import type {ChatProps} from '../records/records'
import {useWidgetDraftTextUpdate, useWidgetSenderState} from '../storage/useWidgetStorage'
import type {SetText} from './inputControls'

export function useTextWithSuggestion() {
  const [shown, setShown] = useState({typed: '', suggestion: ''})
  // An update function runs at once and exactly once, because an icebreaker's reports an event.
  const latest = useRef(shown)

  const setText = useCallback<SetText>((value, isSuggestion = false) => {
    const {typed, suggestion} = latest.current
    const text = typeof value === 'function' ? value(suggestion || typed) : value
    latest.current = isSuggestion ? {typed, suggestion: text} : {typed: text, suggestion: ''}
    setShown(latest.current)
  }, [])

  return [shown.suggestion || shown.typed, setText, Boolean(shown.suggestion)] as const
}

/**
 * The text of a new message. It starts from the stored draft, and is stored at unmount and whenever `useLeave` says so.
 * What is to be added to it waits until the draft is read, or it would take the draft's place.
 */
export function useSenderState(chat: ChatProps, useLeave: (save: () => void) => void) {
  const {data: draft, isFetchedAfterMount, isSuccess} = useWidgetSenderState(chat)
  const {mutate: storeDraft} = useWidgetDraftTextUpdate(chat)
  const [text, setText, isSuggestion] = useTextWithSuggestion()
  const isDraftRead = isFetchedAfterMount && isSuccess

  const offer = usePersistCallback((stored: string) => {
    if (!text) setText(current => current || stored, true)
  })
  useEffect(() => {
    if (isDraftRead && draft) offer(draft)
  }, [isDraftRead, draft, offer])

  const save = usePersistCallback(() => {
    // An empty composer must not erase a draft that it has never shown.
    if (!isSuggestion && (text || isDraftRead)) storeDraft(text)
  })
  useEffect(() => save, [save])
  // What has been sent must not come back as a draft, should the app end before it is put away.
  const isEmpty = !text
  useUpdateEffect(() => {
    if (isEmpty) save()
  }, [isEmpty])
  useLeave(save)

  return [text, setText, isFetchedAfterMount] as const
}
