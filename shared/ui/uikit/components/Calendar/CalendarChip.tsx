/*
 * Draws one square cell of the calendar, sized from the window so that seven fit in a row. A chip
 * without `onChange` takes no presses, so the same cell can stand for a weekday's name. A disabled
 * chip is paler and gets no selected background, and a selected one goes by a fixed test id in
 * place of the caller's.
 */
import type {PropsWithChildren} from 'react'
import {Pressable} from 'react-native'
import {screen} from '~/platform/screen'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import {SmallTextRow} from '../SmallTextRow/SmallTextRow'
import {DAYS_IN_WEEK} from './calendarNames'

interface Props extends PropsWithChildren {
  isSelected?: boolean
  isDisabled?: boolean
  isWeekend?: boolean
  semibold?: boolean
  /** Told the state before the tap. */
  onChange?: (isSelected: boolean) => void
  testID?: string
}

const LARGEST_SIDE = 40
const LEAST_GAP = 16

/** A day's number or a weekday's name. */
export function CalendarChip({
  isSelected = false,
  isDisabled,
  isWeekend,
  semibold,
  onChange,
  testID,
  children,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {width, fontScale} = screen.window()
  // A window 360 wide gives 360 / 7 - 16, about 35; from 392 on the side stays at 40.
  const side = Math.min(LARGEST_SIDE, width / DAYS_IN_WEEK - LEAST_GAP)
  // The square does not grow with the system's text size, so enlarged text starts from the smaller
  // style.
  const font = fontScale > 1 ? 'BodyS' : 'BodyM'
  return (
    <Pressable
      testID={isSelected ? 'uiCalendarDaySelected' : testID}
      disabled={isDisabled || !onChange}
      onPress={() => onChange?.(isSelected)}
      style={[styles.cell, {width: side, height: side}, isSelected && !isDisabled && styles.selected]}
    >
      <SmallTextRow
        font={semibold ? `${font}SemiBold` : font}
        color={isWeekend && !isSelected ? 'accentRedText' : 'textPrimary'}
        style={isDisabled && styles.disabled}
      >
        {children}
      </SmallTextRow>
    </Pressable>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  cell: {alignItems: 'center', justifyContent: 'center'},
  selected: {backgroundColor: theme.colors.controlSecondaryPressed, borderRadius: theme.radii.s},
  disabled: {opacity: TOKENS.opacity.disabled},
}))
