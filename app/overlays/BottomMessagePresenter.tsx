import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {dropFirstSnackbarMessage, getFirstLastSnackbarMessage} from '@vandro/ke-common/store/snackbarQueue'
import {useEffect, useRef} from 'react'
import {View} from 'react-native'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {
  CountdownSnackbar,
  type CountdownSnackbarHandle,
} from '~/shared/ui/uikit-rke/snackbars/CountdownSnackbar'

const MARGIN = 16

/** Shows the store's queue of short messages, one after another. */
export function BottomMessagePresenter() {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const head = useAppSelector(getFirstLastSnackbarMessage)
  const snackbar = useRef<CountdownSnackbarHandle>(null)

  useEffect(() => {
    if (head) snackbar.current?.start()
  }, [head])
  useEffect(() => () => void dispatch(dropFirstSnackbarMessage()), [dispatch])

  if (!head) return null
  return (
    <View style={[styles.place, head.showOnTop ? styles.top : styles.bottom]}>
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
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {insets}}) => ({
  // Over the photo gallery, which has a layer of its own.
  place: {position: 'absolute', left: MARGIN, right: MARGIN, zIndex: 1},
  top: {top: insets.top},
  bottom: {bottom: insets.bottom + MARGIN},
}))
