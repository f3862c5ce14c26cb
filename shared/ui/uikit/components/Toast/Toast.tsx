import {Fragment, type PropsWithChildren, useEffect} from 'react'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import {useStatusBarStyle} from '../../hooks/useStatusBarStyle'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import {isPlainText} from '../../utils/isPlainText'
import {ToastText} from './ToastText'
import {destroyToast, hideToast, type ToastOptions} from './toastApi'
import {TOAST_DESIGNS, TOAST_ZINDEX} from './toastDesigns'
import {SLIDE_DURATION, useToastSlide} from './useToastSlide'

interface ToastProps extends PropsWithChildren, Omit<ToastOptions, 'withBlocking'> {
  visible: boolean
  /** Tells one toast's content from the next one's, which must not inherit its state. */
  contentKey: number
  /** Toasts that follow each other while the card is visible share its number, and its time. */
  showing: number
}

export function Toast({
  visible,
  permanent = false,
  design = 'default',
  duration = 3000,
  contentKey,
  showing,
  children,
}: ToastProps) {
  const styles = useStyleSheet(toastStyles)
  // The next showing may begin before the end of the last one was drawn, and `visible` alone wouldn't tell.
  const isShown = visible && showing
  const {slideStyle, pan, onLayout} = useToastSlide(isShown)
  const {background, barStyle} = TOAST_DESIGNS[design]
  const backgroundColor = TOKENS.colors[background]

  useStatusBarStyle({barStyle, backgroundColor, animated: true}, visible)

  useEffect(() => {
    if (!isShown || permanent) return
    const timer = setTimeout(hideToast, duration)
    return () => clearTimeout(timer)
  }, [isShown, permanent, duration])

  useEffect(() => {
    if (visible) return
    const timer = setTimeout(destroyToast, SLIDE_DURATION)
    return () => clearTimeout(timer)
  }, [visible])

  return (
    <GestureDetector gesture={pan}>
      <Animated.View
        testID="Toast"
        role="alert"
        style={[styles.card, {backgroundColor}, slideStyle]}
        onLayout={onLayout}
        onTouchEnd={hideToast}
        onTouchCancel={hideToast}
        // A mouse sends no touches.
        onPointerUp={hideToast}
      >
        <Fragment key={contentKey}>
          {isPlainText(children) ? <ToastText design={design}>{children}</ToastText> : children}
        </Fragment>
      </Animated.View>
    </GestureDetector>
  )
}

const toastStyles = createStyleSheet(({theme}) => ({
  card: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: TOAST_ZINDEX,
    paddingTop: theme.insets.top + theme.spaces[2],
    paddingHorizontal: theme.spaces[6],
    paddingBottom: theme.spaces[6],
    ...theme.shadows.cardL,
    ...theme.INTERNAL_highlightStyle,
  },
}))
