import {useIsFocused} from '@react-navigation/native'
import type {FormDescriptor} from '@vandro/ke-common/store/shutters'
import {createPortal, openPortal, rkeNavigation} from '@vandro/rke-navigation'
import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {useEffect, useRef, useState} from 'react'
import {MicroBottomSheet, type MicroBottomSheetRef} from '~/shared/ui/uikit'
import {KeFormBody} from '../body/KeFormBody'
import {KeFormProvider} from '../body/KeFormProvider'
import {CALLBACKS} from '../controller/CALLBACKS'
import {useForms} from '../controller/useForms'
import {AboveKeyboard} from '../elements/sheets/ElementModal'
import {hasAddressMap} from '../values/elementTree'
import {KeFormFooter} from './KeFormFooter'

const KE_FORM_MODAL_ROUTE = 'KeFormModal'

const isModalRoute = (route?: {params?: object}) => Object(route?.params).name === KE_FORM_MODAL_ROUTE

const Portal = createPortal(KE_FORM_MODAL_ROUTE, KeFormModalContent)

/** Opens the form's route, or hands the descriptor to the sheet that is open. Unmounted, it takes the route away. */
export function KeFormSheet({keForm}: {keForm: FormDescriptor}) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the form before may have taken its route away.
  useEffect(() => {
    let isLatest = true
    void rkeNavigation.getCurrentRoute().then(route => {
      if (!isModalRoute(route) && isLatest) openPortal(KE_FORM_MODAL_ROUTE)
    })
    return () => {
      isLatest = false
    }
  }, [keForm])

  return <Portal keForm={keForm} />
}

function KeFormModalContent({keForm: given}: {keForm: FormDescriptor}) {
  const sheet = useRef<MicroBottomSheetRef>(null)
  const isCovered = useIsScreenCovered(true)
  // Beneath another screen it keeps its own form: the next one has a sheet over that screen.
  const [keForm, setKeForm] = useState(given)
  if (!isCovered && keForm !== given) setKeForm(given)
  const form = useForms(keForm, CALLBACKS, sheet)
  const {onCloseForm} = form

  // A sheet that has slid away under another portal closes its form when that one has gone.
  const [hasSlidAway, setHasSlidAway] = useState(false)
  const isOnTop = useIsFocused()
  useEffect(() => {
    if (hasSlidAway && isOnTop) void onCloseForm()
  }, [hasSlidAway, isOnTop, onCloseForm])

  return (
    <KeFormProvider formsHookResponse={form}>
      <MicroBottomSheet
        ref={sheet}
        testID="keform_sheet"
        isOutOfSight={isCovered}
        enableContentPanningGesture={!hasAddressMap(form.data?.step?.elements)}
        onClosed={() => setHasSlidAway(true)}
      >
        <AboveKeyboard>
          <KeFormBody />
          <KeFormFooter />
        </AboveKeyboard>
      </MicroBottomSheet>
    </KeFormProvider>
  )
}
