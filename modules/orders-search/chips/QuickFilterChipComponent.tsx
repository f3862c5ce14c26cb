/*
 * Draws a removable filter chip that shrinks away before its filter is dropped. One animated
 * value, presence, runs from 1 to 0 and drives opacity, width and margin together. The parent is
 * told when removal starts and again when the chip is gone, and its answer decides whether the
 * chip grows back.
 */
import {useWriteOnce} from '@vandro/hooks'
import {NBSP} from '@vandro/utils'
import {useRef, useState} from 'react'
import {Animated, Pressable, View} from 'react-native'
import type {FilterChip} from '~/entities/ke-orders-entity'
import {Chip, createStyleSheet, getLayoutWidth, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16XClose} from '~/shared/ui/uikit/icons'

export const CHIPS_GAP = 8
const REMOVAL_MS = 200
const MOST_TITLE_WIDTH = 190

interface Props {
  item: Pick<FilterChip, 'title' | 'suffix'>
  testID: string
  onPress?(): void
  onRemoveStarted(): void
  /** The chip has shrunk to nothing. It comes back unless this tells that its filter is removed. */
  onRemoveCompleted(): Promise<boolean>
}

export function QuickFilterChipComponent({item, testID, onPress, onRemoveStarted, onRemoveCompleted}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // Taken from the chip's last layout, because the frame needs a number to shrink from; a ref
  // spares a render for each measurement.
  const width = useRef(0)
  // It drives width and margin, which the native driver can't animate, hence useNativeDriver:
  // false below.
  const [presence] = useState(() => new Animated.Value(1))

  // Ends also when the animation is cut off: the row would count the chip as leaving for ever.
  const animateTo = (toValue: number) =>
    new Promise(resolve =>
      Animated.timing(presence, {toValue, duration: REMOVAL_MS, useNativeDriver: false}).start(resolve),
    )

  const [remove, isLeaving] = useWriteOnce(async () => {
    onRemoveStarted()
    await animateTo(0)
    if (!(await onRemoveCompleted())) await animateTo(1)
  })

  const between = (gone: number, whole: number) =>
    presence.interpolate({inputRange: [0, 1], outputRange: [gone, whole]})
  // Halfway, a chip 120 wide has a width of 60 and a margin of -4. At the end the margin of -8
  // takes back the gap beside the chip too, so its neighbours needn't jump when it is unmounted.
  // Until removal none of this applies, and the chip keeps its natural width.
  const leaving = isLeaving && {
    opacity: presence,
    width: between(0, width.current),
    marginRight: between(-CHIPS_GAP, 0),
  }

  return (
    <Animated.View style={[styles.frame, leaving]}>
      <Chip
        testID={testID}
        size="s"
        variant="tertiary"
        style={styles.chip}
        onPress={onPress}
        onLayout={event => {
          width.current = getLayoutWidth(event)
        }}
        iconLeft={<ChipContent item={item} />}
        iconRight={
          <Pressable
            testID="delete_filter_button"
            role="button"
            accessibilityLabel="Убрать"
            hitSlop={10}
            style={styles.cross}
            onPress={remove}
          >
            <Icon16XClose color={colors.textPrimary} />
          </Pressable>
        }
      />
    </Animated.View>
  )
}

/** A long title is cut, and what follows it stays. */
function ChipContent({item: {title, suffix}}: Pick<Props, 'item'>) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.texts}>
      <Typography font="BodyM" numberOfLines={1} style={styles.title}>
        {title}
      </Typography>
      {!!suffix && <Typography font="BodyM" color="g450">{`${NBSP}${suffix}`}</Typography>}
    </View>
  )
}

/**
 * The frame clips while the chip inside keeps its size, so shrinking cuts the chip off instead of
 * squeezing it.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  texts: {flexDirection: 'row'},
  cross: {marginLeft: spaces[1]},
  frame: {flexDirection: 'row', overflow: 'hidden'},
  chip: {flexShrink: 0},
  title: {maxWidth: MOST_TITLE_WIDTH},
}))
