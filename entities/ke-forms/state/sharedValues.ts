import {useMount, useUpdateEffect} from '@vandro/hooks'
import {createContext, useContext, useEffect, useRef} from 'react'
import type {ElementOf, KEFormBaseElement} from '../protocol/elementRecords'
import {usePlace, useStepValue} from './stepContext'
import {useTextField} from './useField'

/** Elements with the same sync id hand their values to each other: above all, a sheet to the input that opens it. */

/** Inside an open Modal element: the scope of its opener, so that a sheet of the page answers only the copy that asked. */
export const OpenerScopeContext = createContext<string | undefined>(undefined)

/** True for the elements of a Modal element, also while its sheet is closed: they are sent then, but not seen. */
export const InModalContext = createContext(false)

/** True for elements that return with a sheet which another screen had covered: they go on with what was typed. */
export const ReturnContext = createContext(false)

function useSyncKey({syncId}: KEFormBaseElement) {
  const {scope} = usePlace()
  const openerScope = useContext(OpenerScopeContext)
  return syncId ? (openerScope ?? scope) + syncId : undefined
}

/** A text field that hands its text over at every "Готово". Effects run in the step's order, and the last one wins. */
export function useSyncedText(element: KEFormBaseElement) {
  const {step} = usePlace()
  const field = useTextField(element)
  const syncKey = useSyncKey(element)
  const submitSignal = useStepValue(() => syncKey && step.getSubmitSignal())

  useUpdateEffect(() => {
    if (syncKey) step.setGlobalValue(syncKey, field.text)
  }, [submitSignal])
  return field
}

/** An input also takes what others have handed over. */
export function useInput(element: ElementOf<'Input'>) {
  const {step, scope, modalIds} = usePlace()
  const {text, setText, error} = useSyncedText(element)
  const syncKey = useSyncKey(element)
  const globalValue = useStepValue(() => (syncKey ? step.getGlobalValue(syncKey) : undefined))
  const taken = useRef(useContext(ReturnContext) ? globalValue : undefined)
  const {modalId} = element

  useMount(() => {
    if (modalId && syncKey) step.setGlobalValue(syncKey, text)
  })
  useEffect(() => {
    if (globalValue !== undefined && globalValue !== taken.current) setText(globalValue)
    taken.current = globalValue
  }, [globalValue, setText])

  function openModalIfNeed() {
    if (modalId) step.openModal((modalIds.includes(modalId) ? scope : '') + modalId, scope)
  }

  return {text, setText, error, openModalIfNeed}
}
