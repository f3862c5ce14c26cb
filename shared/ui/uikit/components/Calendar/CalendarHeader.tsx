/*
 * Draws a month's title between two arrow buttons. It keeps no month of its own: a press reports
 * -1 or 1 through `onMove`, and the caller answers with a new title and new `disabledArrows`.
 */
import {Text, View} from 'react-native'
import {Icon24ArrowLeft, Icon24ArrowRight} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Button} from '../Button/Button'
import {useButtonIconColor} from '../Button/useButtonIconColor'

interface Props {
  title: string
  /**
   * True turns an arrow off. The order matters, as the header takes the pair apart by place.
   */
  disabledArrows: [previous: boolean, next: boolean]
  onMove: (months: -1 | 1) => void
}

// People leaf through months faster than a button takes presses by default.
const ARROW = {variant: 'secondary', size: 's', noThrottle: true} as const

export function CalendarHeader({title, disabledArrows: [isFirstMonth, isLastMonth], onMove}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The icons are made here and not by the button, so they take their colour from the same
  // variant; a change in `ARROW` reaches both.
  const color = useButtonIconColor(ARROW.variant)
  return (
    <View style={styles.header}>
      <Button
        {...ARROW}
        testID="uiCalendarMonthLeft"
        aria-label="Предыдущий месяц"
        icon={<Icon24ArrowLeft color={color} />}
        disabled={isFirstMonth}
        onPress={() => onMove(-1)}
      />
      <Text testID="calendarMonth" style={styles.title}>
        {title}
      </Text>
      <Button
        {...ARROW}
        testID="uiCalendarMonthRight"
        aria-label="Следующий месяц"
        icon={<Icon24ArrowRight color={color} />}
        disabled={isLastMonth}
        onPress={() => onMove(1)}
      />
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: theme.spaces[2],
  },
  title: {...theme.fonts.headlineXS, color: theme.colors.textPrimary},
}))
