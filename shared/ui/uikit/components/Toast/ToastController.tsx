import {type ReactNode, useLayoutEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {keyboard} from '~/platform/keyboard'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {changeRgbaAlpha} from '../../utils/changeRgbaAlpha'
import {Toast} from './Toast'
import {setApi, type ToastOptions} from './toastApi'
import {TOAST_ZINDEX} from './toastDesigns'

interface ShownToast extends ToastOptions {
  child: ReactNode
  contentKey: number
  visible: boolean
}

/** Draws the app's one toast. Mount it once, after the screens. */
export function ToastController() {
  const styles = useStyleSheet(controllerStyles)
  const [toast, setToast] = useState<ShownToast>()

  // A layout effect, so that screens mounted together with the controller can show a toast from their effects.
  useLayoutEffect(() => {
    setApi({
      showToast(child, options) {
        if (options?.withBlocking) keyboard.dismiss()
        setToast(last => ({...options, child, contentKey: (last?.contentKey ?? 0) + 1, visible: true}))
      },
      hideToast: () => setToast(last => last && {...last, visible: false}),
      destroyToast: () => setToast(undefined),
    })
  }, [])

  if (!toast) return null
  const {withBlocking, child, ...card} = toast
  return (
    <>
      {withBlocking && (
        <View testID="ToastBlockingLayer" style={[StyleSheet.absoluteFill, styles.blockingLayer]} />
      )}
      <Toast {...card}>{child}</Toast>
    </>
  )
}

const controllerStyles = createStyleSheet(({theme}) => ({
  blockingLayer: {zIndex: TOAST_ZINDEX, backgroundColor: changeRgbaAlpha(theme.colors.g500, 0.3)},
}))
