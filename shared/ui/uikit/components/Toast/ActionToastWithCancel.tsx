// No screen reaches this, only the gallery.
import {type PropsWithChildren, useEffect, useRef} from 'react'
import {View} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Typography} from '../Typography/Typography'
import {hideToast} from './toastApi'

export interface ActionToastWithCancelProps extends PropsWithChildren {
  cancelText?: string
  cancel?: () => void
  /** Called when the toast goes, or gives way to another, without having been cancelled. */
  onHideByTimeout?: () => void
}

export function ActionToastWithCancel({
  cancelText = 'Отменить',
  cancel,
  onHideByTimeout,
  children,
}: ActionToastWithCancelProps) {
  const styles = useStyleSheet(cancelStyles)
  const onGone = useRef(onHideByTimeout)
  useEffect(() => () => onGone.current?.(), [])

  function handleCancel() {
    onGone.current = undefined
    // First, or it would hide a toast that the action shows. On a phone the end of the touch comes later, and still does.
    hideToast()
    cancel?.()
  }

  return (
    <View style={styles.row}>
      <Typography font="BodyL" style={styles.text}>
        {children}
      </Typography>
      {(cancel || onHideByTimeout) && (
        <Typography
          role="button"
          font="BodyL"
          color="textHint"
          numberOfLines={1}
          suppressHighlighting
          style={styles.cancel}
          onPress={handleCancel}
        >
          {cancelText}
        </Typography>
      )}
    </View>
  )
}

const cancelStyles = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  text: {flexShrink: 1},
  cancel: {flexShrink: 0, alignSelf: 'center', marginLeft: theme.spaces[4]},
}))
