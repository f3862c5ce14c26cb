import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {getKeForm, setKeForm} from '@vandro/ke-common/store/shutters'
import {StyleSheet, View} from 'react-native'
import {MicroBottomSheetAsModal} from '~/shared/ui/uikit'
import {NotReadyScreen} from './NotReadyScreen'

/** Stands where the server's forms will open. Whoever asked for a form hears that it was closed unsent. */
export function NotReadyFormModal() {
  const dispatch = useAppDispatch()
  const {type, refId, onCloseCallback} = useAppSelector(getKeForm)

  function close() {
    dispatch(setKeForm({}))
    onCloseCallback?.({formType: type, refId})
  }

  return (
    <MicroBottomSheetAsModal type="contentHeight" isVisible={Boolean(type)} onClosed={close}>
      <View style={styles.content}>
        <NotReadyScreen />
      </View>
    </MicroBottomSheetAsModal>
  )
}

const styles = StyleSheet.create({content: {height: 340}})
