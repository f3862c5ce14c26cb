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
  const running = new Map<Promise<unknown>, () => string | undefined>()
  /** Tell how the work has ended for which a press has waited. */
  const awaited = new Set<() => string | undefined>()
  const checks = new Set<() => boolean>()
  let submitSignal = 0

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
     * The step is not sent before this work, which never fails, has written its value. `tellFault` says why there is none,
     * as long as that is so.
     */
    waitFor(work: Promise<unknown>, tellFault: () => string | undefined = () => undefined) {
      running.set(work, tellFault)
      void work.finally(() => running.delete(work))
    },
    /** Asked before the step is sent. Whoever refuses that tells the specialist what is missing. */
    addCheck(canBeSent: () => boolean) {
      checks.add(canBeSent)
      return () => void checks.delete(canBeSent)
    },
    canBeSent: () => [...checks].every(check => check()),

    isWaiting: () => running.size > 0 || awaited.size > 0,
    /**
     * Gives what went wrong meanwhile: whoever has pressed already would never see it. Long work goes on after it, and the
     * next press is told of its end.
     */
    async settle() {
      const limit = sleep(LONGEST_WAIT_MS).then(() => 'late')
      while (running.size > 0) {
        for (const tellFault of running.values()) awaited.add(tellFault)
        const end = await Promise.race([Promise.allSettled(running.keys()), limit])
        if (end === 'late') return 'Ещё загружается. Подождите немного и попробуйте снова'
        // What one work has found may start the next, once it is drawn.
        await sleep(0)
      }
      const faults = [...awaited].map(tellFault => tellFault())
      awaited.clear()
      return faults.find(Boolean)
    },
  }
}

/** A toggle that is off reads as the empty text, not as "false". */
const convertValueToString = (value: PlainValue) => (value === null || value === false ? '' : String(value))

function checkCondition(subject: string, {type, targetValue}: HidingCondition['condition']) {
  if (type === 'EQUAL') return subject === targetValue
  return type === 'NOT_EQUAL' && subject !== targetValue
}
