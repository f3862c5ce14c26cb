/*
 * Draws a number of hours between a minus and a plus button and holds no state of its own. A press
 * only calls the owner's callback; the owner works out the new number and passes it back as
 * `value`, which makes the text change.
 */
import {Pressable, View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24Minus, Icon24Plus} from '~/shared/ui/uikit/icons'

interface Props {
  /** Hours. */
  value: number
  onMinusPress(): void
  onPlusPress(): void
}

/**
 * The number is printed as it comes, so half an hour reads 0.5. Neither button is disabled here,
 * so the lower limit has to be kept by whoever handles `onMinusPress`.
 */
export function DurationStepper({value, onMinusPress, onPlusPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.block}>
      <Typography font="BodyS" color="textSecondary">
        Время на задачу
      </Typography>
      <Typography font="BodyL">
        {`${value} `}
        <Typography font="BodyL" color="textSecondary">
          ч
        </Typography>
      </Typography>
      <Pressable
        role="button"
        aria-label="Меньше"
        style={[styles.button, styles.minus]}
        onPress={() => onMinusPress()}
      >
        <Icon24Minus />
      </Pressable>
      <Pressable
        role="button"
        aria-label="Больше"
        style={[styles.button, styles.plus]}
        onPress={() => onPlusPress()}
      >
        <Icon24Plus />
      </Pressable>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  block: {
    alignItems: 'center',
    paddingVertical: spaces[2],
    borderRadius: radii.m,
    backgroundColor: colors.backgroundSecondary,
  },
  button: {position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', paddingHorizontal: spaces[4]},
  minus: {left: 0},
  plus: {right: 0},
}))
