/*
 * Runs one form inside a bottom sheet: the controller made here is shared with the body and the
 * footer through the provider, and holds the sheet's ref.
 */
import {useIsFocused} from '@react-navigation/native'
import type {FormDescriptor} from '@vandro/ke-common/store/shutters'
import {useEffect, useRef, useState} from 'react'
import {MicroBottomSheet, type MicroBottomSheetRef} from '~/shared/ui/uikit'
import {KeFormBody} from '../body/KeFormBody'
import {KeFormProvider} from '../body/KeFormProvider'
import {CALLBACKS} from '../controller/CALLBACKS'
import {useForms} from '../controller/useForms'
import {AboveKeyboard} from '../elements/sheets/ElementModal'
import {KeFormFooter} from './KeFormFooter'

export function KeFormModalContent({keForm}: {keForm: FormDescriptor}) {
  const sheet = useRef<MicroBottomSheetRef>(null)
  const form = useForms(keForm, CALLBACKS, sheet)
  const {onCloseForm} = form

  // A sheet that has slid away under another portal closes its form when that one has gone.
  const [hasSlidAway, setHasSlidAway] = useState(false)
  const isOnTop = useIsFocused()
  // A sheet closed while its screen is focused closes the form at once. If another screen is on
  // top, the flag waits, and the returning focus runs the effect again.
  useEffect(() => {
    if (hasSlidAway && isOnTop) void onCloseForm()
  }, [hasSlidAway, isOnTop, onCloseForm])

  return (
    <KeFormProvider formsHookResponse={form}>
      <MicroBottomSheet ref={sheet} testID="keform_sheet" onClosed={() => setHasSlidAway(true)}>
        <AboveKeyboard>
          <KeFormBody />
          <KeFormFooter />
        </AboveKeyboard>
      </MicroBottomSheet>
    </KeFormProvider>
  )
}
