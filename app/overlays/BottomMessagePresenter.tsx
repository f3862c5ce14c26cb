import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {dropFirstSnackbarMessage, getFirstLastSnackbarMessage} from '@vandro/ke-common/store/snackbarQueue'
import {useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'
import {FreeArea} from '~/shared/ui/uikit/insets/FreeArea'
import {
  CountdownSnackbar,
  type CountdownSnackbarHandle,
} from '~/shared/ui/uikit-rke/snackbars/CountdownSnackbar'

/** Shows the store's queue of short messages, one after another. */
export function BottomMessagePresenter() {
  const dispatch = useAppDispatch()
  const head = useAppSelector(getFirstLastSnackbarMessage)
  const snackbar = useRef<CountdownSnackbarHandle>(null)

  useEffect(() => {
    if (head) snackbar.current?.start()
  }, [head])
  // The store outlives the app's screen, and the next one must not show again what this one has begun to show.
  useEffect(() => () => void dispatch(dropFirstSnackbarMessage()), [dispatch])

  if (!head) return null
  return (
    <FreeArea style={[styles.area, !head.showOnTop && styles.atBottom]}>
      <CountdownSnackbar
        ref={snackbar}
        isBackgroundWorking
        title={head.message}
        displayTimeSec={head.timer}
        displayTimer={!head.hideTimer}
        actionTitle={head.actionText}
        testID={head.testID}
        onActionPress={head.onActionPress}
        onHideAnimationEnd={() => dispatch(dropFirstSnackbarMessage())}
      />
    </FreeArea>
  )
}

const styles = StyleSheet.create({
  // Over the photo gallery, which has a layer of its own.
  area: {marginHorizontal: 16, zIndex: 1},
  atBottom: {justifyContent: 'flex-end', paddingBottom: 16},
})
