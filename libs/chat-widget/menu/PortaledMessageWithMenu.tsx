/*
 * Draws the layer of an opened long-press menu through a portal: a backdrop, a catcher for taps
 * outside, the menu, and a copy of the bubble on top. It is mounted while the bubble still shrinks
 * and stays undisplayed until isActive turns true on the UI thread. The copy and the menu then
 * spring by a shift worked out once from the bubble's rectangle, the menu's height and the safe
 * area. A tap outside the menu, a back press or a screen that covers this one ends in onClose.
 */
import {Portal} from '@gorhom/portal'
import {useCloseWhenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {Provider, useStore} from 'jotai'
import {type PropsWithChildren, useEffect, useMemo} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import {ChatContext, type EnrichedMessage, useChatContext, useContextMenuItems} from '~/libs/chat-widget-core'
import {back} from '~/platform/back'
import {Blur} from '~/platform/blur'
import {os} from '~/platform/os'
import {heedSecondTap} from '~/platform/secondTap'
import {MessageHtmlRenderEngineProvider} from '../html/MessageHtmlRenderEngineProvider'
import {REACTIONS_OVERHANG} from '../message/geometry'
import {useOptions} from '../options/options'
import {useChatSafeAreaContext} from '../primitives/ChatSafeAreaContext'
import {PORTAL_HOST_NAME} from './ContextMenuPortalProvider'
import {Menu} from './Menu'
import {
  ALIGNMENTS,
  calculateMenuHeight,
  calculateTransformValue,
  type ItemRect,
  SPRING_CONFIGURATION,
  TRANSFORM_TIMING,
} from './menuLayout'

interface Props extends PropsWithChildren {
  message: EnrichedMessage
  /**
   * Where the bubble stood in the window, measured before it began to shrink.
   */
  rect: ItemRect
  /** Until it is set, the layer is unseen and takes no touches. */
  isActive: SharedValue<boolean>
  /**
   * Shared with the bubble in the list. It is at 0.95 when the layer appears, so the copy starts
   * at the size to which the bubble has shrunk, and both grow back together.
   */
  itemScale: SharedValue<number>
  onClose(): void
}

const TAP_DISTANCE = 10
const BLUR_AMOUNT = 10

const AnimatedBlur = Animated.createAnimatedComponent(Blur)

/** Over the dimmed window: a copy of the bubble exactly where the bubble is, and its menu. */
export function PortaledMessageWithMenu({message, rect, isActive, itemScale, onClose, children}: Props) {
  // The store and the chat are read on this side of the portal and provided again inside it. Any
  // other context that the menu or the bubble's content comes to need from the chat has to be
  // carried over in the same way.
  const store = useStore()
  const chat = useChatContext()
  const safeArea = useChatSafeAreaContext()
  const window = useWindowDimensions()
  const items = useContextMenuItems(useOptions().contextMenu, message)
  // The copy moves by exactly this value. The menu gets the overhang added if the message has
  // reactions: with a shift of -120 and an overhang of 10 it moves by -110, and so ends 10 lower,
  // clear of the reactions that hang from the bubble.
  const shift = calculateTransformValue({
    safeAreaTop: safeArea.top,
    safeAreaBottom: safeArea.bottom,
    windowHeight: window.height,
    messageY: rect.y,
    messageHeight: rect.height,
    menuHeight: calculateMenuHeight(items),
  })

  // Subscribed from mounting on, so a back press while the bubble still shrinks drops the pending
  // menu too. What subscribe returns serves as the effect's cleanup.
  useEffect(
    () =>
      back.subscribe(() => {
        onClose()
        return true
      }),
    [onClose],
  )

  useCloseWhenCovered(true, onClose)

  // The original bubble turns transparent on this same value, so the copy takes its place without
  // waiting for a React render.
  const layer = useAnimatedStyle(() => ({display: isActive.value ? 'flex' : 'none'}))
  // The translation comes before the scale, or the shift itself would be scaled: -100 would carry
  // the copy just 95 up at a scale of 0.95.
  const lift = useAnimatedStyle(() => ({
    transform: [
      {translateY: withSpring(isActive.value ? shift : 0, SPRING_CONFIGURATION)},
      {scale: itemScale.value},
    ],
  }))

  // The host lies outside the chat's providers.
  return (
    <Portal hostName={PORTAL_HOST_NAME} name={`hold-item-${message.$key}`}>
      <Provider store={store}>
        <ChatContext value={chat}>
          <Animated.View style={[StyleSheet.absoluteFill, layer]}>
            <Backdrop isActive={isActive} />
            <TapCatcher onTap={onClose} />
            <Menu
              message={message}
              items={items}
              rect={rect}
              shift={shift + (message.reactions?.length ? REACTIONS_OVERHANG : 0)}
              isActive={isActive}
              onClose={onClose}
            />
            <Animated.View
              testID="portaled_message_with_menu"
              style={[
                styles.copy,
                {
                  left: rect.x,
                  top: rect.y,
                  width: rect.width,
                  height: rect.height,
                  alignItems: ALIGNMENTS[message.$type],
                },
                lift,
              ]}
            >
              <MessageHtmlRenderEngineProvider>{children}</MessageHtmlRenderEngineProvider>
              <TapCatcher onTap={onClose} style={styles.aboveBubble} />
            </Animated.View>
          </Animated.View>
        </ChatContext>
      </Provider>
    </Portal>
  )
}

/**
 * Both animations are set up on every platform, since hooks can't be called conditionally; the
 * blur props are used on iOS alone, and elsewhere a plain colour fades in.
 */
function Backdrop({isActive}: Pick<Props, 'isActive'>) {
  const fade = useAnimatedStyle(() => ({opacity: withTiming(isActive.value ? 1 : 0, TRANSFORM_TIMING)}))
  const blur = useAnimatedProps(() => ({
    intensity: withTiming(isActive.value ? BLUR_AMOUNT : 0, TRANSFORM_TIMING),
  }))
  return os.name === 'ios' ? (
    <AnimatedBlur animatedProps={blur} style={[StyleSheet.absoluteFill, fade]} />
  ) : (
    <Animated.View style={[StyleSheet.absoluteFill, styles.dimming, fade]} />
  )
}

/**
 * Fills its parent and reports taps. It lies once behind the menu, and once over the copy, where
 * it keeps taps from the links and buttons of the bubble's content.
 */
function TapCatcher({onTap, style}: {onTap(): void; style?: object}) {
  // The callback sets React state, so it has to run on the JS thread. A finger that strays more
  // than 10 points makes no tap, and the menu stays open.
  const tap = useMemo(
    () => Gesture.Tap().maxDistance(TAP_DISTANCE).runOnJS(true).onEnd(heedSecondTap(onTap)),
    [onTap],
  )
  // The view draws nothing, and without collapsable={false} Android might flatten it away and
  // leave the gesture no native view to attach to.
  return (
    <GestureDetector gesture={tap}>
      <View collapsable={false} style={[StyleSheet.absoluteFill, style]} />
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  dimming: {backgroundColor: '#2C2E35E5'},
  copy: {position: 'absolute'},
  aboveBubble: {zIndex: 2},
})
