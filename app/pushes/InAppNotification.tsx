/*
 * Draws the newest waiting push as a card above the sheets, and nothing while none waits. The hook
 * owns the queue, the timer and the answers to a tap or swipe; the component lends it the
 * animation ref, through which the hook slides the card out.
 */
import {useRef} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {
  createStyleSheet,
  Notification,
  NotificationAnimation,
  type NotificationAnimationRef,
  NotificationGestures,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {FreeArea} from '~/shared/ui/uikit/layout'
import {getNotificationContent} from './getNotificationContent'
import {useInAppNotification} from './useInAppNotification'

/** The card for a push that comes while the app is open, when the system shows nothing. */
export function InAppNotification({style}: {style?: StyleProp<ViewStyle>}) {
  const styles = useStyleSheet(styleSheet)
  const animation = useRef<NotificationAnimationRef>(null)
  const {isShown, pushes, onPress, onSwipe} = useInAppNotification(animation)
  // This return must stay below the hooks, since React needs them called in the same order at each
  // render.
  if (!isShown) return null

  // The newest push is first; the ones behind it only turn `stack` on.
  const {title, message, avatar} = getNotificationContent(pushes[0])
  return (
    <FreeArea style={styles.aboveSheets}>
      <View testID="in_app_notification" style={styles.container}>
        <NotificationGestures onPress={onPress} onSwipe={onSwipe} style={style}>
          <NotificationAnimation ref={animation}>
            <Notification title={title} text={message} avatar={avatar} stack={pushes.length > 1} />
          </NotificationAnimation>
        </NotificationGestures>
      </View>
    </FreeArea>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  // The sheets have 100.
  aboveSheets: {zIndex: 101},
  container: {padding: spaces[2], pointerEvents: 'box-none'},
}))
