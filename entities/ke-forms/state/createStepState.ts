import {sleep} from '@vandro/utils'
import type {View} from 'react-native'
import type {HidingCondition} from '../protocol/elementRecords'
import type {PlainValue} from '../protocol/formRecords'
import {createFields} from './createFields'

const LONGEST_WAIT_MS = 10_000

export type StepState = ReturnType<typeof createStepState>

/** All that the elements of one shown step share. Each step of each form gets a new one, so nothing has to be cleared. */
export function createStepState() {
  const listeners = new Set<() => void>()
  const hiddenIds = new Set<string>()
  const globalValues = new Map<string, string>()
  /** For each open Modal element, the scope of the input that has opened it. */
  const openModals = new Map<string, string>()
  const running = new Set<Promise<unknown>>()
  const checks = new Set<() => boolean>()
  let submitSignal = 0
  let newestFault: string | undefined

  function notify() {
    for (const listener of listeners) listener()
  }

  const notifying =
    <Args extends unknown[]>(change: (...args: Args) => unknown) =>
    (...args: Args) => {
      change(...args)
      notify()
    }

  return {
    fields: createFields(notify),
    /** The elements' views by field name, to scroll to. */
    refs: new Map<string, View>(),
    notify,

    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },

    /** By the bare id: what is hidden in one copy is hidden in all. */
    isHidden: (id?: string | null) => !!id && hiddenIds.has(id),

    /** Of several conditions that name one element, the last one evaluated decides. */
    updateElementVisibility: notifying(
      (conditions: HidingCondition[] | null | undefined, elementId: unknown, value: PlainValue) => {
        for (const {toggleId, hiddenId, condition} of conditions ?? []) {
          if (toggleId !== elementId) continue
          if (checkCondition(convertValueToString(value), condition)) hiddenIds.add(hiddenId)
          else hiddenIds.delete(hiddenId)
        }
      },
    ),

    getGlobalValue: (key: string) => globalValues.get(key),
    setGlobalValue: notifying((key: string, text: string) => globalValues.set(key, text)),

    getModalOpener: (key: string) => openModals.get(key),
    openModal: notifying((key: string, openerScope: string) => openModals.set(key, openerScope)),
    closeModal: notifying((key: string) => openModals.delete(key)),

    /** Rises at every "Готово" of a Modal element. */
    getSubmitSignal: () => submitSignal,
    triggerModalSubmit: notifying(() => submitSignal++),

    /**
     * The step is not sent before this work, which never fails, has written its value. A text that it gives says why there
     * is none.
     */
    waitFor(work: Promise<unknown>) {
      running.add(work)
      void work
        .then(fault => {
          if (typeof fault === 'string') newestFault = fault
        })
        .finally(() => running.delete(work))
    },
    /** Asked before the step is sent. Whoever refuses that tells the specialist what is missing. */
    addCheck(canBeSent: () => boolean) {
      checks.add(canBeSent)
      return () => void checks.delete(canBeSent)
    },
    canBeSent: () => [...checks].every(check => check()),

    isWaiting: () => running.size > 0,
    /** Gives what went wrong meanwhile: whoever has pressed already would never see it. Long work goes on after it. */
    async settle() {
      newestFault = undefined
      const limit = sleep(LONGEST_WAIT_MS).then(() => 'late')
      while (running.size > 0) {
        const end = await Promise.race([Promise.allSettled(running), limit])
        if (end === 'late') return 'Ещё загружается. Подождите немного и попробуйте снова'
        // What one work has found may start the next, once it is drawn.
        await sleep(0)
      }
      return newestFault
    },
  }
}

/** A toggle that is off reads as the empty text, not as "false". */
const convertValueToString = (value: PlainValue) => (value === null || value === false ? '' : String(value))

function checkCondition(subject: string, {type, targetValue}: HidingCondition['condition']) {
  if (type === 'EQUAL') return subject === targetValue
  return type === 'NOT_EQUAL' && subject !== targetValue
}
