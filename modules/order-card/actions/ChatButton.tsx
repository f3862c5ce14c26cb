/*
 * Floats a button over the actions bar that leads to the order's chat and carries the count of
 * unread messages. A query by order id decides whether there is a chat to show, and it is repeated
 * when the screen gains focus or the app returns to the foreground. The label folds away by
 * animating the width of a clipping frame, which first has to be measured at its natural size.
 */
import {useRkeNavigation} from '@vandro/rke-navigation'
import {convertNumberBadgeCountToText} from '@vandro/utils'
import {IS_ANDROID, useForegroundEffect} from '@vandro/utils-rn'
import {useCallback, useEffect, useState} from 'react'
import {type LayoutChangeEvent, View} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet, getLayoutWidth, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24MessageSolid} from '~/shared/ui/uikit/icons'
import {ACTIONS_BAR_CUTOUT_MARGIN, ACTIONS_BAR_HEIGHT} from '~/shared/ui/uikit-rke/actionsBar/heights'
import {CHAT_BUTTON_LOCATOR} from '../locators'
import {useUnreadMessageCountQuery} from './unreadMessageCount.generated'

const LABEL = 'Чат с клиентом'
const MAX_COUNT = 9
const COLLAPSE_MS = 150
const GAP_ABOVE_BAR = IS_ANDROID ? 36 : 12
/** Android measures the text a little too narrow, and would cut it. */
const WIDTH_RESERVE = IS_ANDROID ? 1.1 : 1

interface Props {
  orderId: string
  /** Without its text the button is just the icon. */
  showText: boolean
  onPress(): void
  /** The height of the bar that it floats over. */
  bottomIndent: number
}

/** Shown for an order that has a chat already. */
export function ChatButton({orderId, showText, onPress, bottomIndent}: Props) {
  const styles = useStyleSheet(styleSheet)
  const chat = useOrderChat(orderId)
  // This covers a query still loading or failed as well as an order without a chat, so the button
  // may appear some time after the card does.
  if (!chat) return null

  // The bar's standard height is the lower limit, so the button does not sink when `bottomIndent`
  // is small or still 0. A taller bar pushes it up by its own height plus the cutout margin.
  const bottom = Math.max(ACTIONS_BAR_HEIGHT, bottomIndent + ACTIONS_BAR_CUTOUT_MARGIN) + GAP_ABOVE_BAR
  return (
    <View style={[styles.place, {bottom}]}>
      <TouchableOpacity
        testID={CHAT_BUTTON_LOCATOR}
        accessibilityRole="button"
        accessibilityLabel={LABEL}
        style={styles.button}
        onPress={onPress}
      >
        <View>
          <Icon24MessageSolid />
          {!!chat.unreadMessageCount && (
            <View style={styles.counter}>
              <Typography font="BodyXSMedium" color="g100">
                {convertNumberBadgeCountToText(chat.unreadMessageCount, MAX_COUNT)}
              </Typography>
            </View>
          )}
        </View>
        <CollapsingLabel isShown={showText} />
      </TouchableOpacity>
    </View>
  )
}

/** Asks again whenever the specialist comes back to the card or to the app: the messages may have been read. */
function useOrderChat(orderId: string) {
  const navigation = useRkeNavigation()
  const {data, refetch} = useUnreadMessageCountQuery({relType: 'ORDER', relValue: orderId})
  // Focus and foreground can come together; with `cancelRefetch: false` the second call joins a
  // request already running and does not restart it.
  const refresh = useCallback(() => void refetch({cancelRefetch: false}), [refetch])
  // `addListener` returns its unsubscribe function, which the effect hands back as its cleanup.
  useEffect(() => navigation.addListener('focus', refresh), [navigation, refresh])
  useForegroundEffect(refresh)
  return data?.messengerChats?.[0]
}

function CollapsingLabel({isShown}: {isShown: boolean}) {
  const styles = useStyleSheet(styleSheet)
  const [fullWidth, setFullWidth] = useState<number>()
  // Starts at 1, the unfolded state, whatever `isShown` is on the first render.
  const progress = useSharedValue(1)
  useEffect(() => progress.set(withTiming(isShown ? 1 : 0, {duration: COLLAPSE_MS})), [progress, isShown])
  // Until the width is known no width is set, so the frame takes the size of its text and can be
  // measured. With a full width of 116, a progress of 0.5 gives 58.
  const width = useAnimatedStyle(() => (fullWidth ? {width: progress.value * fullWidth} : {}))

  function measure(event: LayoutChangeEvent) {
    // Only the first non-zero width is kept. Later layout events come from the animation itself,
    // and storing them would make the label unfold to a partly folded width. A text measured at
    // 105 is stored as 116 on Android (115.5 rounded up) and as 105 elsewhere.
    if (!fullWidth) setFullWidth(Math.ceil(getLayoutWidth(event) * WIDTH_RESERVE))
  }

  return (
    <Animated.View style={[styles.labelFrame, width]} onLayout={measure}>
      <Typography font="HeadingXXS" numberOfLines={1} style={styles.label}>
        {LABEL}
      </Typography>
    </Animated.View>
  )
}

/**
 * The label's left margin lies inside the clipped frame, so the gap after the icon folds away
 * together with the text.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, shadows, spaces}}) => ({
  place: {position: 'absolute', right: spaces[4]},
  button: {
    ...shadows.cardL,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spaces[3],
    borderRadius: radii.m,
    backgroundColor: colors.g100,
  },
  counter: {
    position: 'absolute',
    top: -6,
    left: 14,
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: colors.zelkoBrand,
  },
  labelFrame: {overflow: 'hidden'},
  label: {marginLeft: spaces[3]},
}))
