import {useMount} from '@vandro/hooks'
import {lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {getKeForm, setKeForm} from '@vandro/ke-common/store/shutters'
import {showToast} from '~/shared/ui/uikit'

const KeFormSheet = lazyComponent(async () => (await import('./KeFormSheet')).KeFormSheet, {
  Failure: CodeLoadFailure,
})

/** Shows the form whose descriptor is in the store, as a sheet over the current screen. Mounted once. */
export function KeFormModal() {
  const keForm = useAppSelector(getKeForm)
  return keForm.type ? <KeFormSheet keForm={keForm} /> : null
}

/** The opener hears of a form that was closed unsent. */
function CodeLoadFailure() {
  const dispatch = useAppDispatch()
  const {type = '', refId = '0', onCloseCallback} = useAppSelector(getKeForm)
  useMount(() => {
    showToast('Проверьте соединение с интернетом', {design: 'danger'})
    dispatch(setKeForm({}))
    onCloseCallback?.({formType: type, refId})
  })
  return null
}
