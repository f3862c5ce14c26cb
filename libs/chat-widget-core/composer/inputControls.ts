import {usePersistCallback} from '@vandro/hooks'
import {atom, useAtomValue, useSetAtom} from 'jotai'
import {useCallback, useEffect, useState} from 'react'
import type {EnrichedMessage} from '../records/records'

/** A suggestion is shown in the composer, but doesn't become the draft until the specialist types. */
export type SetText = (value: string | ((current: string) => string), isSuggestion?: boolean) => void

export interface InputControls {
  setText: SetText
  focusInput(): void
  blurInput(): void
}

export type InputControlTask = (controls: InputControls) => unknown

interface Composer {
  chatId: string
  controls: InputControls
}

const composersAtom = atom<Composer[]>([])
const waitingTasksAtom = atom<{chatId: string; task: InputControlTask}[]>([])

/** A chat can be open twice. The newest composer is then the current one, until it goes. */
const controlsOf = (composers: Composer[], chatId: string) =>
  composers.findLast(composer => composer.chatId === chatId)?.controls

const addComposerAtom = atom(null, (get, set, added: Composer) => {
  const isForIt = ({chatId}: {chatId: string}) => chatId === added.chatId
  const waiting = get(waitingTasksAtom)
  set(
    waitingTasksAtom,
    waiting.filter(item => !isForIt(item)),
  )
  for (const {task} of waiting.filter(isForIt)) task(added.controls)
  set(composersAtom, composers => [...composers, added])
  return () => set(composersAtom, composers => composers.filter(composer => composer !== added))
})

const addTaskAtom = atom(null, (get, set, chatId: string, task: InputControlTask) => {
  const controls = controlsOf(get(composersAtom), chatId)
  if (controls) task(controls)
  else set(waitingTasksAtom, tasks => [...tasks, {chatId, task}])
})

export const useInputControls = (chatId: string) => controlsOf(useAtomValue(composersAtom), chatId)

/** What its function is given runs once, in this chat's composer alone: now, or when it next appears. */
export function useInputControlQueue(chatId: string) {
  const addTask = useSetAtom(addTaskAtom)
  return useCallback((task: InputControlTask) => addTask(chatId, task), [addTask, chatId])
}

/** Its function makes a composer known, and gives back one that ends that. */
export function useSetInputControls(chatId: string) {
  const add = useSetAtom(addComposerAtom)
  return useCallback((controls: InputControls) => add({chatId, controls}), [add, chatId])
}

export function usePresetMessageText(chatId: string, text?: string | null) {
  const enqueue = useInputControlQueue(chatId)
  useEffect(() => {
    if (text) enqueue(controls => controls.setText(text, true))
  }, [enqueue, text])
}

export type FocusMode = 'SEND' | 'REPLY' | 'EDIT'

export interface FocusState {
  message: EnrichedMessage | null
  mode: FocusMode
}

const NEW_MESSAGE: FocusState = {message: null, mode: 'SEND'}

/** What the composer is busy with: a new message, a reply or an edit. */
export function useFocusMessage(chatId: string) {
  const [focus, setFocus] = useState(NEW_MESSAGE)
  const controls = useInputControls(chatId)
  const onMessageFocus = usePersistCallback((next: FocusState) => {
    setFocus(next)
    controls?.focusInput()
  })
  const cancelFocus = useCallback(() => setFocus(NEW_MESSAGE), [])
  return {focusMessage: focus.message, focusMode: focus.mode, onMessageFocus, setFocus, cancelFocus}
}

interface ScrollControls {
  scrollToBottom(): void
}

/** For hosts: the engine neither fills nor reads it. No screen reaches it. */
export const scrollControlsAtom = atom<ScrollControls | undefined>(undefined)
export const useScrollControls = () => useAtomValue(scrollControlsAtom)
export const useSetScrollControls = () => useSetAtom(scrollControlsAtom)
