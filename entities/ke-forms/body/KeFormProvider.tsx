import {type PropsWithChildren, useMemo, useRef} from 'react'
import type {ScrollView, View} from 'react-native'
import type {FormController} from '../controller/useForms'
import {PlaceContext} from '../state/stepContext'
import {Element} from './Element'
import {DispatchContext, KeFormContext} from './formContext'

export function KeFormProvider({
  formsHookResponse,
  children,
}: PropsWithChildren<{formsHookResponse: FormController}>) {
  const scrollViewRef = useRef<ScrollView>(null)
  const listRef = useRef<View>(null)
  const {step} = formsHookResponse
  const page = useMemo(() => ({step, fields: step.fields, namePrefix: '', scope: '', modalIds: []}), [step])

  return (
    <KeFormContext value={{...formsHookResponse, scrollViewRef, listRef}}>
      <PlaceContext value={page}>
        <DispatchContext value={Element}>{children}</DispatchContext>
      </PlaceContext>
    </KeFormContext>
  )
}
