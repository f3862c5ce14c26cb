/*
 * Keeps the toast on display in one state and hands the functions that change it to `toastApi`, so
 * that code outside React can show and hide it. Showing replaces the toast; hiding only clears
 * `visible`, which leaves `Toast` mounted for its slide; destroying empties the state, and nothing
 * is drawn.
 */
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
  showing: number
  visible: boolean
}

/** Draws the app's one toast. Mount it once, after the screens. */
export function ToastController() {
  const styles = useStyleSheet(controllerStyles)
  const [toast, setToast] = useState<ShownToast>()

  // A layout effect, so that screens mounted together with the controller can show a toast from their effects.
  useLayoutEffect(() => {
    let count = 0
    setApi({
      showToast(child, options) {
        if (options?.withBlocking) keyboard.dismiss()
        const contentKey = ++count
        setToast(last => {
          // A toast that replaces a visible one keeps its `showing` and gets only a new
          // `contentKey`: 1 and 2 for the second toast. After a hide both numbers are new, even
          // while the old card still slides out.
          const showing = last?.visible ? last.showing : contentKey
          return {...options, child, contentKey, showing, visible: true}
        })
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
