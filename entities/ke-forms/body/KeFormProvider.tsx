/*
 * Supplies what the elements of a form take from above: the controller joined with the scroll refs
 * and focus handlers, the top-level place, and the component that draws an element.
 */
import {useFocusedRowInView} from '@vandro/utils-rn'
import {type PropsWithChildren, useMemo} from 'react'
import type {FormController} from '../controller/useForms'
import {PlaceContext} from '../state/stepContext'
import {Element} from './Element'
import {DispatchContext, KeFormContext} from './formContext'

export function KeFormProvider({
  formsHookResponse,
  children,
}: PropsWithChildren<{formsHookResponse: FormController}>) {
  const {scrollRef, contentRef, ...focusedRow} = useFocusedRowInView()
  const {step} = formsHookResponse
  // Kept for as long as the step is the same, since a new object would redraw every reader of
  // PlaceContext.
  const page = useMemo(() => ({step, fields: step.fields, namePrefix: '', scope: '', modalIds: []}), [step])

  return (
    <KeFormContext
      value={{...formsHookResponse, scrollViewRef: scrollRef, listRef: contentRef, ...focusedRow}}
    >
      <PlaceContext value={page}>
        <DispatchContext value={Element}>{children}</DispatchContext>
      </PlaceContext>
    </KeFormContext>
  )
}
