import {usePersistCallback} from '@vandro/hooks'
import {atom, useAtomValue, useSetAtom} from 'jotai'
import {useCallback, useEffect, useRef, useState} from 'react'
import type {EnrichedMessage} from '../records/records'

/** A suggestion is shown in the composer, but doesn't become the draft until the specialist types. */
export type SetText = (value: string | ((current: string) => string), isSuggestion?: boolean) => void

export interface InputControls {
  setText: SetText
  focusInput(): void
  blurInput(): void
}

export type InputControlTask = (controls: InputControls) => unknown

/** One chat can open above another. The newest composer is the current one, until it goes. */
const mountedControlsAtom = atom<InputControls[]>([])
const pendingTasksAtom = atom<InputControlTask[]>([])

export const inputControlsAtom = atom(
  get => get(mountedControlsAtom).at(-1),
  (get, set, {added, removed}: {added?: InputControls | null; removed?: InputControls | null}) => {
    const others = get(mountedControlsAtom).filter(controls => controls !== removed && controls !== added)
    if (added) {
      const tasks = get(pendingTasksAtom)
      set(pendingTasksAtom, [])
      for (const task of tasks) task(added)
    }
    set(mountedControlsAtom, added ? [...others, added] : others)
  },
)

/** A task runs once: now, or when a composer next appears. */
export const inputControlTaskQueue = atom(null, (get, set, task: InputControlTask) => {
  const controls = get(inputControlsAtom)
  if (controls) task(controls)
  else set(pendingTasksAtom, tasks => [...tasks, task])
})

export const useInputControls = () => useAtomValue(inputControlsAtom)
export const useInputControlQueue = () => useSetAtom(inputControlTaskQueue)

/** Its function replaces the controls of this one composer, and gives back a function that removes them. */
export function useSetInputControls() {
  const change = useSetAtom(inputControlsAtom)
  const own = useRef<InputControls | null>(undefined)
  return useCallback(
    (controls?: InputControls | null) => {
      change({added: controls, removed: own.current})
      own.current = controls
      return () => change({removed: controls})
    },
    [change],
  )
}

export function usePresetMessageText(text?: string | null) {
  const enqueue = useInputControlQueue()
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
export function useFocusMessage() {
  const [focus, setFocus] = useState(NEW_MESSAGE)
  const controls = useInputControls()
  const onMessageFocus = usePersistCallback((next: FocusState) => {
    setFocus(next)
    controls?.focusInput()
  })
  const cancelFocus = useCallback(() => setFocus(NEW_MESSAGE), [])
  return {focusMessage: focus.message, focusMode: focus.mode, onMessageFocus, cancelFocus}
}

export interface ScrollControls {
  scrollToBottom(): void
}

/** For hosts: the engine neither fills nor reads it. */
export const scrollControlsAtom = atom<ScrollControls | undefined>(undefined)
export const useScrollControls = () => useAtomValue(scrollControlsAtom)
export const useSetScrollControls = () => useSetAtom(scrollControlsAtom)
