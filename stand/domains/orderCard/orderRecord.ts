/*
 * Builds the card of an order for one specialist out of what the stores know of the order, the
 * client, the bid and the offer. orderRecordOf gathers these first, then derives two switches from
 * the specialist's history and the order's kind: whether it can be answered, and whether tariffs
 * are offered. The form, the tariffs and the banners come from helpers below it, chosen by kind.
 * Nothing is stored here, so a card is worked out anew with each call.
 */
import type {OrderForm, OrderFullView, OrderRecord, Tariff, TariffsBlock} from '~/entities/order/OrderRecord'
import type {Caller} from '../../contract'
import type {World} from '../../world'
import {createCommissions} from '../balance/createCommissions'
import {bidsShareOf} from '../bids/bidsShare'
import {isOnOffer, newsOf, stageOf, statusOf} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import type {Order} from '../board/order'
import {badgesOf} from '../board/orders/marks'
import {type Viewer, viewerOf} from '../board/viewer'
import {createOffers, type Offer, STAGES} from '../orderOffers/createOffers'
import {PREMIUM_BENEFIT} from '../subscriptions/offerTexts'
import {clientOf} from './client'
import {COMPLAINT_FORM} from './complaintForm'
import {kindOf, type OrderKind} from './orderKinds'
import {paramsOf, stationsOf} from './params'
import {pricesOf} from './pricesOf'
import {reviewsOf} from './reviews'

const REFUSE_FORM = 'REFUSE_ORDER'

/** An order as its card shows it to one specialist. */
export function orderRecordOf(world: World, order: Order, caller: Caller): OrderRecord {
  // The viewer's history is read throughout the function, so status, news, badges and buttons
  // speak of the same state of the order.
  const viewer = viewerOf(world, caller)
  const kind = kindOf(order)
  const client = clientOf(world, order, caller)
  const bids = bidsShareOf(world, order, caller)
  // Reads "0 ₽" where the share of the bids names no price.
  const bidPrice = `${bids.full_view.price?.price ?? 0} ₽`
  const prices = pricesOf(world, order, caller.account)
  const status = statusOf(order, viewer.history)
  // Once the order is no longer on offer to this specialist, the form, the tariffs and the mark of
  // an automatically assigned order go away together.
  const canAnswer = isOnOffer(viewer.history, order.id)
  const owesCommissions = world.use(createCommissions).of(caller.account.id).toPay.length > 0
  // An order of another kind gets the tariffs as well while its stage is "awaited", the stage for
  // which chatChosenTmlBidAvailable answers true. The block still needs canAnswer.
  const offersTariffs = kind === 'tariffs' || stageOf(viewer.history, order.id) === 'awaited'

  // The order of the spreads in full_view matters. The fields from bids.full_view replace those
  // written above them, and a banner's fields come last and replace both. A kind without an entry
  // in BANNERS spreads undefined, which adds nothing. With no price at all, s4stoim is undefined
  // and there are no PRICE tags.
  return {
    id: order.id,
    subjects: order.title,
    is_lidgen: bids.is_lidgen,
    is_auto_nazn: kind === 'autoAssigned' && canAnswer,
    is_safe_deal: kind === 'safeDeal',
    full_view: {
      klfio: client.name,
      klonline: client.onlineStatus,
      avatars: {listing: client.avatarImage},
      stoim_short: {s4stoim: prices[0]},
      geo: {lines: stationsOf(order)},
      status: {s4status: status?.text, color4status: status?.color},
      tags: [...prices.map(text => ({text, type: 'PRICE'})), ...order.clientTags.map(text => ({text}))],
      badges: badgesOf(order, canAnswer),
      params: [
        ...paramsOf(order, viewer, world.use(createOrders).all()),
        ...reviewsOf(world, order, caller.account),
      ],
      my_status_text: newsOf(viewer.history, order.id),
      form: canAnswer && !bids.full_view.disabled ? formOf(kind) : undefined,
      tariffs_block: offersTariffs && canAnswer ? tariffsOf(bidPrice, owesCommissions) : undefined,
      additional_actions: [
        {
          title: 'Пожаловаться на заказ',
          action: {type: 'keForm', keFormType: COMPLAINT_FORM, refId: order.id},
        },
      ],
      ...bids.full_view,
      ...BANNERS[kind]?.(order, viewer, world.use(createOffers).onOrder(caller.account.id, order.id)),
    },
  }
}

/**
 * Chooses the buttons by kind, and "Отказаться" is among them in every case. Called only for an
 * order that can be answered and whose bid isn't disabled.
 */
function formOf(kind: OrderKind): OrderForm {
  const refuse = {label: 'Отказаться', action: {type: 'open_ke_form_modal'}}
  switch (kind) {
    // The one kind without a zayavka button: the specialist takes the order or goes to the chat.
    case 'toTake':
      return {buttons: {take: {label: 'Взять заказ'}, join_chat: {label: 'Перейти в чат'}, refuse}}
    case 'infoSlide':
    case 'freeInfoSlide':
    // These three share the button key tml_form. They differ elsewhere, in what the share of the
    // bids adds to the card.
    case 'tmlUtochn':
      return {buttons: {zayavka: {buttonKey: 'tml_form', label: 'Уточнить детали'}, refuse}}
    case 'autoAssigned':
      return {buttons: {zayavka: {label: 'Взять заказ', shortLabel: 'Взять за'}, refuse}}
    default:
      return {buttons: {zayavka: {label: 'Написать клиенту'}, refuse}}
  }
}

/**
 * Has no price, and available is false. It joins the list only while the account has commissions
 * to pay.
 */
const CLOSED_TARIFF: Tariff = {
  type: 'tm',
  title: 'Оплата после заказа',
  available: false,
  description: ['Станет доступен, когда вы оплатите прошлые заказы.'],
  payOrdersButton: 'Оплатить заказы',
}

/**
 * Gives two tariffs, or three when commissions are owed. defaultTariffType has to name an entry
 * that is there and available in both cases, as ppz is. bidPrice arrives as finished text with its
 * currency sign.
 */
const tariffsOf = (bidPrice: string, owesCommissions: boolean): TariffsBlock => ({
  label: 'Выберите тариф',
  details: 'Детали',
  defaultTariffType: 'ppz',
  formTitle: 'Комиссия с заказа',
  refuseButtonText: 'Отказаться',
  refuseButtonKeFormID: REFUSE_FORM,
  tariffs: [
    {
      type: 'ppz',
      title: 'Отклик',
      price: bidPrice,
      available: true,
      description: ['Вы платите сразу, за сам отклик.'],
    },
    {
      type: 'tml',
      title: 'Комиссия',
      price: '15 % с заказа',
      available: true,
      richDescriptions: [
        [{type: 'TEXT', text: 'Отклик бесплатный. Вы платите, только если договоритесь с клиентом.'}],
      ],
    },
    ...(owesCommissions ? [CLOSED_TARIFF] : []),
  ],
})

/**
 * Extra fields of full_view for the kinds that have them. The offer is undefined until the
 * specialist has sent one on this order.
 */
const BANNERS: Partial<Record<OrderKind, (order: Order, viewer: Viewer, offer?: Offer) => OrderFullView>> = {
  leadGeneration: ({specialty}) => ({
    banner: {
      type: 'bonus',
      variant: 'PURPLE',
      title: 'Бонусы за пополнение',
      caption: 'Ими можно платить за отклики',
      modal: {
        title: 'Бонусы за пополнение',
        blocks: [
          {
            items: [
              {
                type: 'DESCRIPTION',
                descriptionType: 'DEFAULT',
                value: [
                  {type: 'TEXT', text: 'Пополните баланс и получите бонусы. Один бонус равен одному рублю.'},
                ],
              },
            ],
          },
        ],
        button: {label: 'Пополнить баланс', action: {id: 'open_balance_modal'}},
      },
    },
    premium_subs_banner: {
      title: 'Премиум-доступ к заказам',
      description: PREMIUM_BENEFIT,
      button: 'Подключить',
      spec_ids: [specialty.id],
      with_diamond: true,
    },
  }),
  tariffs: () => ({
    promotion_banner: {
      banner: {title: {text: 'С пакетом скидок отклики дешевле'}, button: {text: 'Выбрать пакет'}},
      action: {actionType: 'nav_subscriptions'},
    },
  }),
  // Before an offer the caption explains the payment, afterwards it follows the offer's stage:
  // with "held" it reads "Клиент внёс оплату".
  safeDeal: (_order, {site}, offer) => ({
    banner: {
      type: 'safe_deal',
      variant: 'success',
      icon: 'SHIELD',
      title: 'Безопасная сделка',
      caption: offer ? STAGES[offer.stage].title : 'Клиент оплатит работу через Зелко.',
      button: {label: 'Условия', deeplink: `${site}/documents/raznoe/oferta/`},
    },
  }),
}
