/*
 * Draws the panel of reactions to choose from, first as one row with a button that expands it,
 * then with the full set wrapped over several rows. The parent holds the expanded state and acts
 * on the choice; this component turns that state into the types shown, the height and the corners.
 * It pops up by scale as isActive turns true.
 */
import {Pressable, View} from 'react-native'
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import {MESSAGE_REACTIONS_LIST, type ReactionType} from '~/libs/chat-widget-core'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ChevronDown} from '~/shared/ui/uikit/icons'
import {Emoji} from '../reactions/Emoji'
import {REACTIONS_DEFAULT_HEIGHT, REACTIONS_EXPANDED_HEIGHT, SPRING_CONFIGURATION_MENU} from './menuLayout'

interface Props {
  isActive: SharedValue<boolean>
  isExpanded: boolean
  /**
   * The types that the current user has already given; they are drawn as selected, and choosing
   * one again takes it back.
   */
  selectedEmojis: ReactionType[]
  onExpand(): void
  onSelect(type: ReactionType): void
}

/**
 * Six types and the expand button fill one row exactly: 7 cells of 44 and twice the padding of 4
 * make the frame's width of 316. Change one of these numbers and the others must follow.
 */
const COLLAPSED_COUNT = 6
const GROWTH = {duration: 1000, easing: Easing.out(Easing.exp)}

export function ReactionsContainer({isActive, isExpanded, selectedEmojis, onExpand, onSelect}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors, radii} = useTheme()
  // Expanded, the button goes and the seventh type takes its cell.
  const types = isExpanded ? MESSAGE_REACTIONS_LIST : MESSAGE_REACTIONS_LIST.slice(0, COLLAPSED_COUNT)
  // The added types are mounted at once, and the frame, which hides its overflow, uncovers them as
  // its height grows.
  const growth = useAnimatedStyle(() => ({
    height: withTiming(isExpanded ? REACTIONS_EXPANDED_HEIGHT : REACTIONS_DEFAULT_HEIGHT, GROWTH),
    transform: [{scale: withSpring(isActive.value ? 1 : 0, SPRING_CONFIGURATION_MENU)}],
  }))

  return (
    <Animated.View style={[styles.frame, {borderRadius: isExpanded ? radii.xl : radii.xxxl}, growth]}>
      {types.map(type => (
        <View key={type} style={styles.cell}>
          <Emoji
            type={type}
            size={32}
            selected={selectedEmojis.includes(type)}
            onPress={() => onSelect(type)}
          />
        </View>
      ))}
      {!isExpanded && (
        <View style={styles.cell}>
          <Pressable role="button" aria-label="Все реакции" style={styles.expand} onPress={onExpand}>
            <Icon24ChevronDown color={colors.g100} />
          </Pressable>
        </View>
      )}
    </Animated.View>
  )
}

/**
 * Without "as const" the values would widen to string and no longer fit the style types.
 */
const centred = {alignItems: 'center', justifyContent: 'center'} as const

const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  frame: {
    width: 316,
    padding: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    overflow: 'hidden',
    backgroundColor: colors.g500,
  },
  cell: {...centred, width: 44, height: 44},
  expand: {...centred, width: 32, height: 32, borderRadius: 16, backgroundColor: '#444'},
}))
