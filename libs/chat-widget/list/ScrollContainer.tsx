/*
 * Holds the scroller of one message list and shares it in two directions. The list inside takes
 * its callbacks from the context, while the owner moves the list through `ref`. When the scroller
 * reports that the list has gone far from the newest message, a button appears that scrolls back.
 */
import {
  createContext,
  type PropsWithChildren,
  type Ref,
  type RefObject,
  use,
  useEffect,
  useImperativeHandle,
  useState,
} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {BounceIn, FadeInUp, FadeOutDown} from 'react-native-reanimated'
import {Button, Counter, useButtonIconColor} from '~/shared/ui/uikit'
import {Icon24ChevronDown} from '~/shared/ui/uikit/icons'
import {createScroller, type MessageListView, type Scroller} from './createScroller'

interface Props extends PropsWithChildren {
  ref: Ref<Scroller['controls']>
  sectionListRef: RefObject<MessageListView | null>
  /**
   * An empty string means no badge, but "0" would be shown.
   */
  scrollButtonBadge: string
}

/**
 * There is no default, so a list outside the container fails at once with an error and doesn't
 * lose its scroll events unnoticed.
 */
const ScrollContext = createContext<Scroller['listProps'] | undefined>(undefined)

export function useScrollContext() {
  const context = use(ScrollContext)
  if (!context) throw new Error('no ScrollContext')
  return context
}

/** Scrolls the list inside it, and shows the button that leads back to the newest message. */
export function ScrollContainer({ref, sectionListRef, scrollButtonBadge, children}: Props) {
  const [isFar, setFar] = useState(false)
  // Made once for each mount, since it remembers the offset and the message scrolled to. It gets a
  // function and not the list, because the ref is still empty at this point. `listProps` also
  // stays the same object, so showing the button doesn't render the context's readers again.
  const [scroller] = useState(() => createScroller(() => sectionListRef.current, setFar))
  useImperativeHandle(ref, () => scroller.controls, [scroller])
  // `stop` is returned as the cleanup, so a pending retry doesn't fire after the container has
  // gone.
  useEffect(() => scroller.stop, [scroller])

  return (
    <ScrollContext value={scroller.listProps}>
      {children}
      {isFar && <ScrollButton badge={scrollButtonBadge} onPress={scroller.controls.scrollToBottom} />}
    </ScrollContext>
  )
}

function ScrollButton({badge, onPress}: {badge: string; onPress(): void}) {
  const color = useButtonIconColor('secondary')
  return (
    <Animated.View testID="chat_scroll_button" entering={FadeInUp} exiting={FadeOutDown} style={styles.place}>
      <Button
        size="s"
        variant="secondary"
        aria-label="К новым сообщениям"
        icon={<Icon24ChevronDown color={color} />}
        onPress={onPress}
      />
      {!!badge && (
        <Animated.View entering={BounceIn} style={styles.badge}>
          <Counter variant="primaryBrand">{badge}</Counter>
        </Animated.View>
      )}
    </Animated.View>
  )
}

/**
 * The badge covers the button's full width to be centred, so it lets presses through to the button
 * beneath.
 */
const styles = StyleSheet.create({
  place: {position: 'absolute', right: 20, bottom: 16},
  badge: {
    position: 'absolute',
    top: -12,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
