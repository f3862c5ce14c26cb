import {useRef} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {
  createStyleSheet,
  Notification,
  NotificationAnimation,
  type NotificationAnimationRef,
  NotificationGestures,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {getNotificationContent} from './getNotificationContent'
import {useInAppNotification} from './useInAppNotification'

/** The card for a push that comes while the app is open, when the system shows nothing. */
export function InAppNotification({style}: {style?: StyleProp<ViewStyle>}) {
  const styles = useStyleSheet(styleSheet)
  const {insets} = useTheme()
  const animation = useRef<NotificationAnimationRef>(null)
  const {isShown, pushes, onPress, onSwipe} = useInAppNotification(animation)
  if (!isShown) return null

  const {title, message, avatar} = getNotificationContent(pushes[0])
  return (
    <View testID="in_app_notification" style={[styles.container, {top: insets.top}]}>
      <NotificationGestures onPress={onPress} onSwipe={onSwipe} style={style}>
        <NotificationAnimation ref={animation}>
          <Notification title={title} text={message} avatar={avatar} stack={pushes.length > 1} />
        </NotificationAnimation>
      </NotificationGestures>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    // Above the sheets, which have 100.
    zIndex: 101,
    padding: spaces[2],
    pointerEvents: 'box-none',
  },
}))
