/*
 * Stateless pieces of the filters screen: a bar with close and reset, a titled section, a choice
 * between two list orders and a prompt that leads to the profile. What is chosen comes in through
 * props, and a press goes back out through a callback, so the screen that uses them owns the
 * selection. The prompt also reports its press to analytics.
 */
import {NBSP} from '@vandro/utils'
import type {PropsWithChildren} from 'react'
import {View} from 'react-native'
import {OrdersFilterAnalytics} from '~/entities/ke-orders-entity'
import {
  createStyleSheet,
  IconButton,
  InfoBlock,
  Radio,
  TextAction,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24Suitcase, Icon24XClose} from '~/shared/ui/uikit/icons'

export function Header({onClose, onReset}: {onClose(): void; onReset(): void}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.header}>
      <IconButton Icon={Icon24XClose} accessibilityLabel="Закрыть" onPress={onClose} />
      <TextAction testID="reset_button" onPress={onReset}>
        Сбросить
      </TextAction>
    </View>
  )
}

export function FilterItemsBlock({title, children}: PropsWithChildren<{title: string}>) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.block}>
      <Typography font="HeadingM">{title}</Typography>
      {children}
    </View>
  )
}

/**
 * The two entries cover both values of one boolean, so exactly one radio is checked at a time.
 */
const ORDERS_OF_LIST = [
  {isHistoryFirst: false, label: 'Сначала новые', subtitle: 'Заказы, которые вы еще не видели'},
  {isHistoryFirst: true, label: 'Сначала просмотренные', subtitle: 'Заказы, которые вы открывали'},
]

/**
 * Returns a bare array, so the radios become direct children of the view around them and take
 * their spacing from it. The labels serve as keys and must stay distinct. If props.isHistoryFirst
 * is true, the second radio is checked, and pressing the first reports false.
 */
export const IsHistoryFirstRadio = (props: {
  isHistoryFirst: boolean
  onChange(isHistoryFirst: boolean): void
}) =>
  ORDERS_OF_LIST.map(({isHistoryFirst, ...texts}) => (
    <Radio
      key={texts.label}
      {...texts}
      fullWidth
      labelPosition="start"
      checked={isHistoryFirst === props.isHistoryFirst}
      onChange={() => props.onChange(isHistoryFirst)}
    />
  ))

export function NavigateToGeoWidget({onPress}: {onPress(): void}) {
  function open() {
    // Sent before onPress, so an exception in the callback can't lose the event.
    OrdersFilterAnalytics.WidgetInteracted({
      screen_name: 'filters',
      widget_name: 'filters_edit_profile_widget',
      interaction_type: 'navigate_to_profile',
    })
    onPress()
  }
  return (
    <InfoBlock
      icon={<Icon24Suitcase />}
      title={`Укажите, куда удобно выезжать, и${NBSP}настройте услуги`}
      action={<TextAction onPress={open}>Указать в анкете</TextAction>}
    >
      {`Так вы${NBSP}будете видеть более подходящие заказы`}
    </InfoBlock>
  )
}

const styleSheet = createStyleSheet(({theme: {grids, insets, spaces}}) => ({
  header: {
    minHeight: 54,
    marginTop: insets.top,
    paddingHorizontal: grids.containerHorizontalContent,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  block: {gap: spaces[4]},
}))
