/*
 * Holds the working conditions of an order and draws them as a widget, either for reading or for
 * editing. Until a specialist confirms their own, clientsConditions supplies the client's
 * proposal; confirmed ones live in a map kept by the world, under the account id and the order id
 * joined by a space. widgetOf gets the confirmed entry from its caller and doesn't look it up
 * itself, whereas confirmedPriceOf reads the map directly.
 */
import {appLink} from '../../appLink'
import {DAY} from '../../dates'
import type {World} from '../../world'
import {MIN_PRICE} from './prices'

export interface Conditions {
  /** "12.05" */
  day: string
  time: string
  /**
   * May be a fraction: 1.5 is shown as "1,5 ч" in the reading widget.
   */
  hours: number
  price: number
  comment?: string
}

/**
 * The Russian format gives day before month with a dot between, as in "12.05". The day is that of
 * the time zone the code runs in.
 */
const dayInNumbers = new Intl.DateTimeFormat('ru-RU', {day: '2-digit', month: '2-digit'})

/** The client wants it in three days. */
export const startOfWork = () => Date.now() + 3 * DAY

/**
 * A function and not a constant, because the day is counted from the moment of the call.
 */
export const clientsConditions = (): Conditions => ({
  day: dayInNumbers.format(startOfWork()),
  time: '09:30',
  hours: 2,
  price: MIN_PRICE,
})

/** What each specialist has confirmed, by account id and order id. */
export const createConfirmedConditions = () => new Map<`${string} ${string}`, Conditions>()

/**
 * Undefined until this account has confirmed this order. The key must be built just as it is where
 * the conditions are saved: account first, then order.
 */
export const confirmedPriceOf = (world: World, accountId: string, orderId: string) =>
  world.use(createConfirmedConditions).get(`${accountId} ${orderId}`)?.price

const item = (icon: string, label: string, value?: string) => ({
  __typename: 'ZelkoStandardTextItem',
  icon,
  label,
  value,
})

/**
 * Numbers become plain text here, so 5000 is sent as "5000" without the grouping that the reading
 * widget adds.
 */
const field = (key: string, label: string, value: string | number) => ({
  __typename: 'ZelkoStandardWidgetItem',
  key,
  label,
  value: String(value),
  required: true,
})

export function widgetOf(orderId: string, confirmed: Conditions | undefined, isEditMode: boolean) {
  // Confirmed conditions replace the client's as a whole; the two are not merged field by field.
  const {day, time, hours, price, comment} = confirmed ?? clientsConditions()
  if (isEditMode) {
    // The comment is built with item, not field, so it has no key and isn't marked as required. It
    // also stays in the list when there is no comment, while the reading widget leaves its row
    // out.
    const items = [
      field('START_DATE', 'Дата', day),
      field('START_TIME', 'Время', time),
      field('DURATION', 'Длительность', hours),
      field('PRICE', 'Стоимость', price),
      item('MESSAGE_TEXT', 'Комментарий', comment),
    ]
    return {
      __typename: 'ZelkoStandardEditWidget',
      title: 'Условия работы',
      subtitle: 'Сначала обсудите их с клиентом',
      isRefill: !!confirmed,
      itemsList: {items},
    }
  }
  // Both the widget's action and the chat button use this link, so they lead to the same place.
  const editLink = appLink('client_chat', {sub2: orderId, zelko_standard_order_widget: '1'})
  return {
    __typename: 'ZelkoStandardWidget',
    title: 'Условия работы',
    subtitle: confirmed ? 'Клиент получил ваши условия' : 'Их предложил клиент',
    action: {deeplink: editLink},
    itemsList: {
      items: [
        item('CALENDAR', 'Начало', `${day} в ${time}`),
        item('CLOCK', 'Время на задачу', `${hours.toLocaleString('ru-RU')} ч`),
        item('RUB_CIRCLE', 'Стоимость работ', `${price.toLocaleString('ru-RU')} ₽`),
        ...(comment ? [item('MESSAGE_TEXT', 'Почему изменилась стоимость', comment)] : []),
      ],
    },
    buttons: [
      {
        text: 'Смотреть цены',
        style: 'PRIMARY',
        deeplink: appLink('order', {sub2: orderId, standard_price_table_source: 'order'}),
      },
      // The chat begins with the first confirmation.
      confirmed
        ? {text: 'Обсудить в чате', style: 'SECONDARY', deeplink: editLink}
        : {
            text: 'О тарифе',
            style: 'SECONDARY',
            deeplink: appLink('ke_forms', {type: 'zelko_standard_entry'}),
          },
    ],
  }
}
