/*
 * Lays out the column that belongs to a held message: an optional row of reactions and, below it,
 * the list of actions. The column is placed from the bubble's measured rectangle and then slides
 * by the shift that its parent worked out, while the list unfolds as isActive turns true. Whether
 * the reactions are expanded is kept here, because that moves the list as well as changing the
 * row. Choosing a reaction or an action also calls onClose, which takes the whole menu away.
 */
import {Fragment, useState} from 'react'
import {Text, useWindowDimensions, View} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle, withSpring, withTiming} from 'react-native-reanimated'
import {
  type ContextMenuItem,
  type EnrichedMessage,
  type ReactionType,
  useChatContext,
} from '~/libs/chat-widget-core'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {useOptions} from '../options/options'
import {
  ALIGNMENTS,
  calculateMenuHeight,
  HOLD_ITEM_HEIGHT,
  type ItemRect,
  MENU_VERTICAL_GAP,
  MENU_WIDTH,
  REACTIONS_DEFAULT_HEIGHT,
  REACTIONS_EXPANDED_HEIGHT,
  SPRING_CONFIGURATION,
  SPRING_CONFIGURATION_MENU,
  separatorHeight,
  TRANSFORM_TIMING,
} from './menuLayout'
import {ReactionsContainer} from './ReactionsContainer'

interface Props {
  message: EnrichedMessage
  /**
   * The parent works out the shift from the height of these same items, so both must get one list.
   */
  items: ContextMenuItem[]
  /** Of the bubble. */
  rect: ItemRect
  /**
   * How far the column travels from its place under the bubble, in points; negative is up.
   */
  shift: number
  isActive: SharedValue<boolean>
  onClose(): void
}

/**
 * Keyed by item id. An id that has no entry here gives undefined, and its row is drawn without an
 * icon.
 */
const ICONS: Record<string, string> = {
  REPLY: 'reply',
  EDIT: 'editPhoto',
  COPY: 'copy',
  DELETE: 'trash',
  RETRY: 'refresh',
  CANCEL: 'xCloseCircle',
}

/** The column under the lifted bubble: the reactions, and then the actions. */
export function Menu({message, items, rect, shift, isActive, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {contextMenu} = useOptions()
  const {currentUser, isReadOnly, onMessageReactionAdd, onMessageReactionRemove} = useChatContext()
  const {width} = useWindowDimensions()
  const [isExpanded, setExpanded] = useState(false)

  // Like an answer, a reaction needs a message that has left.
  const hasReactionsRow = !isReadOnly && !message.$state && contextMenu.withReactions(message)
  // ReactionsContainer animates its own height between the same two constants. If they differed
  // here, the list would overlap the row or leave a hole under it.
  const rowHeight = isExpanded ? REACTIONS_EXPANDED_HEIGHT : REACTIONS_DEFAULT_HEIGHT
  // The list is positioned absolutely, so the reactions row doesn't push it down; this offset
  // does. Without the row just the gap remains.
  const listOffset = MENU_VERTICAL_GAP + (hasReactionsRow ? rowHeight : 0)
  const ownReactions = message.reactions?.filter(({author}) => author._id === currentUser._id) ?? []

  // Toggles: if the user already has a reaction of this type, it is removed by its own id,
  // otherwise one is added. With a like of id 7 on the message, choosing like removes 7, and
  // choosing another type adds that one and leaves 7 alone.
  function react(type: ReactionType) {
    onClose()
    const id = ownReactions.find(({reactionType}) => reactionType === type)?.id
    if (id) onMessageReactionRemove(message._id, id)
    else onMessageReactionAdd(message._id, type)
  }

  const slide = useAnimatedStyle(() => ({
    transform: [{translateY: withSpring(isActive.value ? shift : 0, SPRING_CONFIGURATION)}],
  }))
  // The offset is animated too, so that the list glides down when the reactions expand. The scale
  // grows from the top edge, set by transformOrigin in the styles.
  const unfold = useAnimatedStyle(() => ({
    top: withTiming(listOffset, TRANSFORM_TIMING),
    opacity: withTiming(isActive.value ? 1 : 0, TRANSFORM_TIMING),
    transform: [{scale: withSpring(isActive.value ? 1 : 0, SPRING_CONFIGURATION_MENU)}],
  }))

  // As large as all that it holds: Android passes no touch to what stands outside its parent.
  const menuHeight = calculateMenuHeight(items)
  // The paddings bring the column's content in line with the bubble's outer edge. In a window 390
  // wide, an outbound bubble at x 100 and 280 wide gets 390 - 100 - 280 = 10 on the right. A
  // system message gets none and relies on its alignment alone.
  const frame = {
    top: rect.y + rect.height + MENU_VERTICAL_GAP,
    height: listOffset + menuHeight,
    paddingLeft: message.$type === 'inbound' ? rect.x : 0,
    paddingRight: message.$type === 'outbound' ? width - rect.x - rect.width : 0,
    alignItems: ALIGNMENTS[message.$type],
  }

  // The column spans the window's width, so with box-none a touch beside the row and the list
  // falls through to the tap catcher below and closes the menu.
  return (
    <Animated.View pointerEvents="box-none" style={[styles.column, frame, slide]}>
      {hasReactionsRow && (
        <ReactionsContainer
          isActive={isActive}
          isExpanded={isExpanded}
          selectedEmojis={ownReactions.map(({reactionType}) => reactionType)}
          onExpand={() => setExpanded(true)}
          onSelect={react}
        />
      )}
      <Animated.View style={[styles.list, {height: menuHeight}, unfold]}>
        {items.map((item, index) => (
          <Fragment key={item.id}>
            <MenuItem item={item} onClose={onClose} />
            <View style={[styles.separator, {height: separatorHeight(item, items[index + 1])}]} />
          </Fragment>
        ))}
      </Animated.View>
    </Animated.View>
  )
}

function MenuItem({item, onClose}: {item: ContextMenuItem; onClose(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const color = item.isDestructive ? colors.error300 : colors.g100
  const icon = ICONS[item.id]

  function choose() {
    item.onSelect()
    onClose()
  }

  return (
    <TouchableOpacity role="menuitem" activeOpacity={0.4} style={styles.item} onPress={choose}>
      <Text
        testID="menu_item_container"
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.label, {color}]}
      >
        {item.text}
      </Text>
      {!!icon && <Icon name={icon} size={24} color={color} />}
    </TouchableOpacity>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, fonts, radii, spaces}}) => ({
  column: {position: 'absolute', left: 0, right: 0},
  list: {
    position: 'absolute',
    width: MENU_WIDTH,
    transformOrigin: 'top',
    overflow: 'hidden',
    borderRadius: radii.m,
    backgroundColor: colors.g500,
  },
  separator: {opacity: 0.2, backgroundColor: colors.g450},
  item: {
    height: HOLD_ITEM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spaces[3],
    paddingHorizontal: spaces[4],
  },
  label: {...fonts.bodyL, flex: 1},
}))
