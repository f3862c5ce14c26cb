/*
 * Draws a round checkbox whose fill or ring follows `state` and whose middle holds a tinted check
 * mark or a counter. It keeps no state: the caller has to change `state` after `onPress`. The
 * state strings also serve as keys of the tints and of the ring styles, so a new state needs an
 * entry in both.
 */
import {Image, StyleSheet, View, type ViewProps} from 'react-native'
import {COLORS} from '../colors/COLORS'
import {controlPictures} from '../pictures/controlPictures'
import {DEFAULT_HIT_SLOP} from '../styles/constants'
import {Typography} from '../styles/Typography'
import {Text} from '../text/Text'
import {Tokens} from '../tokens/Tokens'
import {NativeTouchable} from '../touchables/NativeTouchable'

export const CHECKBOX_SIZE = 26

export const CircleCheckboxState = {
  SELECTED: 'selected',
  SEMISELECTED: 'semiselected',
  NOT_SELECTED: 'not_selected',
  DISABLED: 'disabled',
} as const
export type CircleCheckboxState = (typeof CircleCheckboxState)[keyof typeof CircleCheckboxState]

/** Changes only the look of the empty ring. */
export enum CircleCheckboxesThemes {
  DEFAULT = 0,
  SEMI_TRANSPARENT_BOLD = 1,
}

const {g100, g280, g500, whiteAlpha24} = Tokens.color

/**
 * In the empty ring the mark is transparent and not left out, so the image is there in that state
 * too.
 */
const CHECK_TINTS = {selected: 'white', semiselected: g500, not_selected: 'transparent', disabled: g100}

interface Props extends Pick<ViewProps, 'hitSlop' | 'style' | 'pointerEvents'> {
  state?: CircleCheckboxState
  theme?: CircleCheckboxesThemes
  /** Shown in place of the check mark. */
  counter?: number | string
  onPress?: () => void
}

export function CircleCheckbox({
  state,
  theme,
  counter,
  onPress,
  hitSlop = DEFAULT_HIT_SLOP,
  style,
  pointerEvents,
}: Props) {
  const frame = {testID: 'circle_checkbox', hitSlop, style: [getContainerStyles(state, theme), style]}
  // A counter of 0 or an empty string counts as none, and the check mark takes its place.
  const content = counter ? (
    <Text style={styles.counter}>{counter}</Text>
  ) : (
    <Image source={controlPictures.check} tintColor={state && CHECK_TINTS[state]} />
  )
  // Without a handler the box is a plain view, so a touchable around it can take the press.
  if (onPress)
    return (
      <NativeTouchable {...frame} onPress={onPress}>
        {content}
      </NativeTouchable>
    )
  return (
    <View {...frame} style={[frame.style, {pointerEvents}]}>
      {content}
    </View>
  )
}

export function getContainerStyles(state?: CircleCheckboxState, theme?: CircleCheckboxesThemes) {
  // The bold ring replaces the usual one and does not add to it. Other states ignore the theme,
  // and without a state only the size and the round shape remain.
  const isBoldRing =
    state === CircleCheckboxState.NOT_SELECTED && theme === CircleCheckboxesThemes.SEMI_TRANSPARENT_BOLD
  return [styles.checkbox, isBoldRing ? styles.boldRing : state && styles[state]]
}

const styles = StyleSheet.create({
  checkbox: {
    width: CHECKBOX_SIZE,
    height: CHECKBOX_SIZE,
    borderRadius: CHECKBOX_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: {backgroundColor: g500},
  semiselected: {borderWidth: 2, borderColor: g500},
  not_selected: {borderWidth: 1, borderColor: COLORS.g300},
  disabled: {backgroundColor: g280},
  boldRing: {borderWidth: 2, borderColor: g280, backgroundColor: whiteAlpha24},
  counter: {...Typography.caption.m.medium, color: g100},
})
