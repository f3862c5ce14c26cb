/*
 * Turns an order into the list of params that its card shows, in a fixed order. paramsOf writes
 * the common ones itself, takes place and dates from helpers, and inserts those that belong to the
 * order's kind from EXTRAS. A param that doesn't apply becomes false in the list and is filtered
 * out at the end. The specialist's history decides about the notice and the high chances, so two
 * viewers may get different lists for one order.
 */
import upperFirst from 'lodash/upperFirst'
import type {NoticeButton, OrderParam} from '~/entities/order/OrderRecord'
import {appLink} from '../../appLink'
import {usualBidPriceOf} from '../bids/bidPrices'
import {isOnOffer} from '../board/createOrderHistory'
import {createdAtOf, type Order} from '../board/order'
import {metroOf} from '../board/orders/districts'
import {hasFewAnswers} from '../board/orders/marks'
import {scheduleText} from '../board/scheduleText'
import {nearestDistricts, noticeOf} from '../board/snippet'
import type {Viewer} from '../board/viewer'
import {documentsOf} from './documents'
import {kindOf, type OrderKind} from './orderKinds'

/** All that the card says about an order, in the server's order. */
export function paramsOf(order: Order, viewer: Viewer, all: readonly Order[]): OrderParam[] {
  // Clients are compared by identity, not by name, so namesakes don't count as one. At most two
  // other orders are listed, the first ones in the order of the list passed in.
  const others = all.filter(({id, client}) => client === order.client && id !== order.id).slice(0, 2)
  const schedule = scheduleText(order.schedule, viewer.now)
  // The app puts the protocol before these addresses.
  const {host} = new URL(viewer.site)
  // Nothing is put between host and path, so original has to begin with its own slash:
  // "localhost:3000" and "/a/1" give "localhost:3000/a/1-w620.jpg".
  const photos = order.photos.map(({original}) => ({
    src: `${host}${original}-w620.jpg`,
    preview: `${host}${original}-w32.jpg`,
  }))
  const noticeLabel = noticeOf(order, viewer.history)
  const params = [
    photos.length > 0 && {code: 'ofiles', label: 'Фото', details: {before: photos}},
    {code: 'subjects', label: 'Услуга', txt: order.specialty.name},
    {code: 'aim', label: 'Описание', txt: order.description},
    placeOf(order),
    schedule !== undefined && {code: 'formatz', label: 'Когда', txt: upperFirst(schedule)},
    hasFewAnswers(order) && isOnOffer(viewer.history, order.id) && HIGH_CHANCES,
    datesOf(order),
    noticeLabel !== undefined && notice(noticeLabel),
    ...(EXTRAS[kindOf(order)]?.(viewer, order) ?? []),
    {code: 'clientInfo', label: 'Клиент', details: {extended: false}},
    others.length > 0 && {
      code: 'duplicates',
      label: 'Другие заказы клиента',
      details: {duplicates: others.map(({id, title}) => ({id, text: title}))},
    },
    {code: 'orderSurvey', label: ''},
  ]
  // Drops false and nothing else. A condition in the list above must therefore be a real boolean:
  // "photos.length && …" would leave a 0 among the params.
  return params.filter(param => param !== false)
}

const HIGH_CHANCES = {
  code: 'badgeHighChances',
  label: 'Высокие шансы',
  txt: 'На заказ откликнулось мало специалистов',
}

const notice = (txt: string, button?: NoticeButton): OrderParam => ({
  code: 'additionalInfo',
  label: '',
  txt,
  details: {type: 'info', button},
})

const PLACE_NAMES = {client: 'у клиента', specialist: 'у специалиста', remote: 'дистанционно'}

/**
 * "specialist" is tested first, so an order that allows both places asks for the eight nearest
 * districts and not just the client's own. A purely remote order has no stations.
 */
export function stationsOf({places, location: {district}}: Order) {
  if (places.includes('specialist')) return nearestDistricts(district, 8).map(metroOf)
  return places.includes('client') ? [metroOf(district)] : []
}

/**
 * Address and coordinates are given only where the work may be done at the client's. In alloc_val
 * "remote" wins over the rest: client and remote together give 3, client alone or with specialist
 * gives -1, specialist alone gives 1.
 */
function placeOf(order: Order): OrderParam {
  const {places, location} = order
  const isAtClient = places.includes('client')
  const alloc = upperFirst(places.map(place => PLACE_NAMES[place]).join(', '))
  const lines = stationsOf(order)
  return {
    code: 'geo',
    label: alloc,
    txt: isAtClient ? location.address : undefined,
    details: {
      alloc,
      // The server's number of the place, by which the app chooses an icon.
      alloc_val: places.includes('remote') ? 3 : isAtClient ? -1 : 1,
      oaddrs: isAtClient
        ? {lat: location.lat, lon: location.lon, addr: location.address, prcn: '10'}
        : undefined,
      lines: lines.length > 0 ? lines : undefined,
    },
  }
}

/**
 * The second date, in its own color, is there only for a reposted order. It is taken from
 * updatedAt, the first from createdAtOf.
 */
const datesOf = (order: Order): OrderParam => ({
  code: 'orderDetails',
  label: `Заказ № ${order.id}`,
  details: {
    subitems: [
      {
        type: 'dateItem',
        prefix: 'Заказ оставлен ',
        timestamp: createdAtOf(order),
      },
      ...(order.isReposted
        ? [{type: 'dateItem', prefix: 'Обновлён ', timestamp: order.updatedAt, color: '#1BB577'}]
        : []),
    ],
  },
})

const documents = (site: string, withFaulty: boolean) => ({
  code: 'ofiles_doc',
  label: 'Документы',
  details: {files: documentsOf(site, withFaulty)},
})

/**
 * The old price is twice the paid one, which is what makes the -50 percent true: 300 is shown
 * against "600 руб.". A change to one needs a change to the other.
 */
const paidPrice = (price: number) => ({
  code: 'price',
  label: 'Стоимость отклика',
  txt: `${price} руб.`,
  details: {
    price,
    rub: 'руб.',
    old_price: `${price * 2} руб.`,
    dynamic_percentage: -50,
    reason: 'скидка за высокий рейтинг',
  },
})

/**
 * Params for single kinds, placed between the notice and clientInfo. A kind without an entry adds
 * none.
 */
const EXTRAS: Partial<Record<OrderKind, (viewer: Viewer, order: Order) => OrderParam[]>> = {
  // False leaves out the missing file and the one that breaks off, so two of the four documents
  // are listed.
  exactPrice: ({site}) => [documents(site, false)],
  standard: () => [
    {code: 'zelkoStandardWidget', label: ''},
    {code: 'zelkoStandardClientOrder', label: ''},
  ],
  safeDeal: () => [
    {
      code: 'clientPaymentWithZelko',
      label: 'Оплата через Зелко',
      txt: 'Клиент платит картой, деньги придут после выполнения заказа',
      details: {action: {buttonKey: 'order_offer', label: 'Как это работает'}},
    },
  ],
  disabled: () => [
    notice('Учебный центр выбирает по анкете: укажите в ней образование и опыт', {
      text: 'Открыть анкету',
      link: appLink('profile'),
    }),
  ],
  // Lists all four documents, including the two that fail when they are opened. The price shown as
  // paid is the usual price of a bid on this order.
  finished: ({site}, order) => [
    documents(site, true),
    {code: 'phone', label: 'Телефон:', txt: '+7 916 555-01-42'},
    paidPrice(usualBidPriceOf(order).price),
  ],
}
