import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {CountdownSnackbar} from '~/shared/ui/uikit-rke/snackbars/CountdownSnackbar'
import {ORDERS_BOARD_Z_INDEXES} from '~/shared/ui/uikit-rke/styles/boardLayers'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'
import {SNACKBAR_SHOWING_TIME_SEC, type Snackbar, type SnackbarConfig} from './useSnackbar'

interface Props extends Pick<Snackbar, 'snackbarConfig' | 'setSnackbarConfig'> {
  forwardSnackbarRef: Snackbar['snackbarRef']
  /** What lies at the bottom of the screen; the phone's own inset when absent. */
  additionalTabBarPadding?: number
}

export function SnippetRefuseSnackbar({
  snackbarConfig,
  setSnackbarConfig,
  forwardSnackbarRef,
  additionalTabBarPadding = INDENTS.BOTTOM_SPACE,
}: Props) {
  const {isSnackbarOpened, text, displayTimer = false, onSnackbarActionPressed} = snackbarConfig
  const hiding = useRef<SnackbarConfig>(undefined)

  function onStop() {
    hiding.current = snackbarConfig
  }

  // The next refusal cuts a hiding short, which then reports its end too: it must not close the new snackbar.
  const close = () =>
    setSnackbarConfig(shown => (shown === hiding.current ? {...shown, isSnackbarOpened: false} : shown))

  return (
    <View style={[styles.container, {bottom: INDENTS.NEW_SMALL_PADDING + additionalTabBarPadding}]}>
      {isSnackbarOpened && (
        <CountdownSnackbar
          ref={forwardSnackbarRef}
          testID="snippet_refuse_snackbar"
          title={text ?? 'Заказ скрыт'}
          actionTitle={onSnackbarActionPressed && 'Отменить'}
          onActionPress={onSnackbarActionPressed}
          displayTimeSec={SNACKBAR_SHOWING_TIME_SEC}
          displayTimer={displayTimer}
          onStop={onStop}
          onHideAnimationEnd={close}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    width: '100%',
    zIndex: ORDERS_BOARD_Z_INDEXES.snippetHideSnackbar,
    pointerEvents: 'box-none',
  },
})
