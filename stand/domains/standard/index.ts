/*
 * Wires the standard orders into the rest of the world: the board's sample row, the work schedule
 * in the profile, the order card's fields, and the mutations that save a schedule or confirm
 * conditions. Creating the domain adjusts the sample order and registers the field resolvers at
 * once. Later, confirm writes to the same map that the conditions widget reads, so a confirmation
 * shows up the next time the card is asked for. Schedules are kept by account, confirmations by
 * account and order.
 */
import type {
  MutationOrderReportAgreedArgs,
  MutationSetKePrepZelkoStandardWorkIntervalsArgs,
} from '@vandro/network/schema.generated'
import {appLink} from '../../appLink'
import type {Caller, CreateDomain} from '../../contract'
import {createOrders} from '../board/createOrders'
import {URGENT} from '../board/orders/marks'
import {createChats} from '../chats/createChats'
import {kindOf, orderIdOf} from '../orderCard/orderKinds'
import {createOrderFields} from '../orders/createOrderFields'
import {createMe} from '../profile/createMe'
import {clientsConditions, createConfirmedConditions, startOfWork, widgetOf} from './conditions'
import {estimationOf, priceTableOf} from './prices'
import {createSchedules, linesOf} from './schedules'

/** The specialist may ask for less than the client's smallest order, but not for next to nothing. */
const LOWEST_PRICE = 500

export const domain: CreateDomain = world => {
  const schedules = world.use(createSchedules)
  // confirmedPriceOf asks the world for the same factory, so what is written through this map is
  // what it reads.
  const confirmed = world.use(createConfirmedConditions)

  // The row on the board names the price and the time that the card's conditions do.
  const sampleOrder = world.use(createOrders).byId(orderIdOf('standard'))
  // The order is changed in place, and byId may find none, hence the check.
  if (sampleOrder) {
    const {price, time} = clientsConditions()
    sampleOrder.places = ['client']
    sampleOrder.price = {amount: price, unit: '₽'}
    // startOfWork is in milliseconds, the schedule's day in seconds. The leading zero is cut from
    // the time: "09:30" becomes "к 9:30".
    sampleOrder.schedule = {day: startOfWork() / 1000, text: `к ${time.replace(/^0/, '')}`}
    sampleOrder.badges = sampleOrder.badges.filter(badge => badge !== URGENT)
  }

  world.use(createMe).addProfileFields({
    kePrepZelkoStandard(_arguments, {account}) {
      // Undefined for an account that has set no schedule; the check below then keeps linesOf from
      // being called on it.
      const workSchedule = schedules.get(account.id)
      const description = 'Укажите дни и часы, и мы пришлём подходящие заказы'
      return {
        workSchedule,
        entryPoint: {
          title: 'График работы',
          description,
          workScheduleList: workSchedule && linesOf(workSchedule),
        },
      }
    },
  })

  // Orders of other kinds get null instead of the widget. For a standard order the widget is a
  // function, so the confirmed conditions are looked up when it is called, not when the fields are
  // made.
  world.use(createOrderFields).addOrderFields(({id}, {account}) => ({
    mvpWizardZelkoStandardTaskEstimationInfo: () => estimationOf(id),
    zelkoStandard:
      kindOf({id}) !== 'standard'
        ? null
        : {
            workConditionsWidget: ({isEditMode}: {isEditMode: boolean}) =>
              widgetOf(id, confirmed.get(`${account.id} ${id}`), isEditMode),
          },
  }))

  function saveSchedule({workIntervals}: MutationSetKePrepZelkoStandardWorkIntervalsArgs, {account}: Caller) {
    // Must be read before the set below, after which has would be true for everyone. It decides
    // whether the answer offers the first order.
    const isFirst = !schedules.has(account.id)
    // The new intervals replace the whole former schedule and aren't added to it.
    schedules.set(account.id, workIntervals)
    return {
      success: true,
      title: 'График сохранён',
      description: 'Будем присылать заказы на это время',
      button: isFirst
        ? {text: 'Посмотреть первый заказ', deeplink: appLink('order', {sub2: orderIdOf('standard')})}
        : null,
    }
  }

  // Both checks return a refusal before anything is written, so a refused request leaves earlier
  // conditions as they were. A later success for the same account and order overwrites the earlier
  // one.
  function confirm(
    {orderId, date, time, duration, price, priceChangeComment}: MutationOrderReportAgreedArgs,
    {account}: Caller,
  ) {
    if (kindOf({id: orderId}) !== 'standard')
      return {success: false, message: 'У этого заказа нет условий работы'}
    // A missing price and 0 are refused along with the low ones; exactly 500 passes.
    if (!price || price < LOWEST_PRICE)
      return {success: false, message: `Работа не может стоить меньше ${LOWEST_PRICE} ₽`}
    // The date comes with the year first and parted by dashes. The year is dropped, so month 05
    // and day 12 are saved as "12.05".
    const [, month, day] = date.split('-')
    // The duration arrives in minutes and is kept in hours: 90 becomes 1.5, and a missing one
    // becomes 0.
    confirmed.set(`${account.id} ${orderId}`, {
      day: `${day}.${month}`,
      time: time ?? '',
      hours: (duration ?? 0) / 60,
      price,
      comment: priceChangeComment ?? '',
    })
    world.use(createChats).openOrderChat(account, orderId)
    return {success: true, successMessage: 'Условия отправлены'}
  }

  return {
    query: {mvpWizardZelkoStandardPriceTable: priceTableOf},
    mutation: {setKePrepZelkoStandardWorkIntervals: saveSchedule, orderReportAgreed: confirm},
  }
}
