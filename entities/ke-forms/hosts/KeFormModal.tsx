import {type LoadFailureProps, lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {getKeForm, setKeForm} from '@vandro/ke-common/store/shutters'
import {createPortal, openPortal, rkeNavigation} from '@vandro/rke-navigation'
import {useEffect} from 'react'
import {keyboard} from '~/platform/keyboard'
import {NetworkError} from '~/shared/errors'

const KE_FORM_MODAL_ROUTE = 'KeFormModal'

const isModalRoute = (route?: {params?: object}) => Object(route?.params).name === KE_FORM_MODAL_ROUTE

const Content = lazyComponent(async () => (await import('./KeFormModalContent')).KeFormModalContent, {
  Failure: CodeLoadFailure,
})
const Portal = createPortal(KE_FORM_MODAL_ROUTE, Content)

/** Shows the form whose descriptor is in the store, as a sheet over the current screen. Mounted once. */
export function KeFormModal() {
  const keForm = useAppSelector(getKeForm)

  useEffect(() => {
    let isLatest = true
    async function open() {
      if (isModalRoute(await rkeNavigation.getCurrentRoute()) || !isLatest) return
      keyboard.dismiss()
      openPortal(KE_FORM_MODAL_ROUTE)
    }
    if (keForm.type) void open()
    return () => {
      isLatest = false
    }
  }, [keForm])

  // Without the registration the portal's route goes by itself.
  return keForm.type ? <Portal keForm={keForm} /> : null
}

function CodeLoadFailure({onRetry}: LoadFailureProps) {
  const dispatch = useAppDispatch()
  const {type = '', refId = '0', onCloseCallback} = useAppSelector(getKeForm)

  function giveUp() {
    dispatch(setKeForm({}))
    onCloseCallback?.({formType: type, refId})
  }

  return <NetworkError onRetryPress={onRetry} onBackPress={giveUp} />
}
