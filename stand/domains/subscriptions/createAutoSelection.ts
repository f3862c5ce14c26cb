/*
 * Sells and shows a day of recommendations to clients. The state is one map with the latest period
 * of each account; lastPeriod tells whether it is running or over, and the offer screen, the
 * balance row and the offer for sale all follow from that. buy passes the offer to the shared
 * sales and starts a new period only if they don't refuse. Times are kept in milliseconds and sent
 * in seconds.
 */
import type {AutoSelectionScreen, AutoSelectionSummary} from '@vandro/network/schema.generated'
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY, HOUR} from '../../dates'
import type {World} from '../../world'
import {createSales, notBought, type Offer, type Paying} from '../payments/createSales'
import {roubles} from './offerTexts'

/**
 * Names the service on the screens and also stands as the subject of the sale.
 */
const TITLE = 'Рекомендации клиентам'
/**
 * The charge and the price on the offer screen both come from here, so they can't drift apart.
 */
const PRICE = 490
const PROMISED_ORDERS = 5

/**
 * Only the end is kept, in milliseconds. The start is worked out as a day earlier, which holds as
 * long as a period lasts exactly one DAY.
 */
interface Period {
  until: number
  orders: number
}

const ALREADY_ACTIVE = {title: 'Уже подключено', message: 'Рекомендации сейчас действуют.'}

/**
 * Tells by its price field whether a payment request is for this service; a missing price or 0
 * means it isn't.
 */
export const isForAutoSelection = ({autoSelectionSubscriptionPrice}: CreatePaymentRequest) =>
  !!autoSelectionSubscriptionPrice

const seconds = (time: number) => Math.floor(time / 1000)
/**
 * Rounds up, so 8 hours and 1 minute show as 9, and a period that is still running doesn't show 0.
 */
const hoursLeft = ({until}: Period) => `Ещё ${Math.ceil((until - Date.now()) / HOUR)} ч`

/**
 * The part of the screen that is the same for everyone; screen adds the link and whatever depends
 * on the account's period.
 */
const OFFER: AutoSelectionScreen = {
  navigationTitle: TITLE,
  title: 'Посоветуем вас клиентам',
  description: 'Сутки будем предлагать вашу анкету тем, кто не хочет выбирать сам.',
  acceptButtonLabel: 'Интересно',
  declineButtonLabel: 'Не сейчас',
  priceInfo: {
    title: 'Рекомендации',
    price: String(PRICE),
    priceText: roubles(PRICE),
    currency: '₽',
    buyButtonLabel: 'Купить',
    duration: 'за 24 часа',
    tip: 'За отклики на эти заказы платить не нужно',
    termsTitle: 'Если заказов не будет',
    termsDescription: 'Продлим рекомендации ещё на сутки бесплатно.',
  },
  features: {
    title: 'Как это работает',
    list: [
      'Клиент просит подобрать специалиста',
      'Мы советуем вас, если заказ подходит',
      'Клиент сам пишет вам в чат',
    ],
    buttonLabel: 'Подробнее',
  },
  infoLinkTitle: TITLE,
}

/**
 * The braces around date_from and date_to are sent as they stand, since these are plain strings;
 * the two timestamps travel beside them.
 */
const summaryOf = ({until, orders}: Period): AutoSelectionSummary => ({
  previewTitle: 'Итоги прошлых рекомендаций',
  previewSubtitle: 'С {date_from} по {date_to}',
  subscriptionStart: seconds(until - DAY),
  subscriptionEnd: seconds(until),
  modalTitle: 'Заказы с {date_from} по {date_to}',
  modalDescription: 'Столько клиентов написали вам по нашему совету.',
  currentOrdersNumber: orders,
  totalOrdersNumber: PROMISED_ORDERS,
  buttonLabel: 'Понятно',
  feedbackForm: {
    title: 'Как вам заказы по рекомендации?',
    options: [
      {title: 'Плохо', type: 'NEGATIVE'},
      {title: 'Так себе', type: 'NEUTRAL'},
      {title: 'Хорошо', type: 'POSITIVE'},
    ],
  },
})

const {marina, andrey, irina} = SAMPLE_ACCOUNTS

export function createAutoSelection(world: World) {
  const sales = world.use(createSales)
  // Counted from the moment the store is created: one sample period ended five days earlier, the
  // other has nine hours to run.
  const periods = new Map<string, Period>([
    [marina.id, {until: Date.now() - 5 * DAY, orders: 4}],
    [andrey.id, {until: Date.now() + 9 * HOUR, orders: 2}],
  ])

  // Fills in one of the two keys. An account without a period gets ended as undefined, so callers
  // must check the value and not the key. A period whose end equals the present moment is already
  // over.
  function lastPeriod(accountId: string) {
    const period = periods.get(accountId)
    return period && period.until > Date.now() ? {running: period} : {ended: period}
  }

  // Made anew at each call because the refusal depends on the clock: the same account may be
  // refused now and accepted once its period has run out.
  const offerOf = (accountId: string): Offer => ({
    price: {kind: 'subscription', subject: TITLE, money: PRICE},
    refusal: lastPeriod(accountId).running ? ALREADY_ACTIVE : undefined,
    isFor: isForAutoSelection,
  })

  return {
    screen(accountId: string, site: string): AutoSelectionScreen {
      // This sample account gets an error screen with neither price nor features, whatever its
      // period.
      if (accountId === irina.id)
        return {
          navigationTitle: TITLE,
          errorTitle: 'Рекомендации пока недоступны',
          errorDescription: 'Мы советуем специалистов, у которых есть отзывы.',
        }
      // A running period adds the time left and the counter of orders, an ended one adds the
      // summary. The offer itself is sent in both cases.
      const {running, ended} = lastPeriod(accountId)
      return {
        ...OFFER,
        infoLink: `${site}/documents/auto-selection/`,
        active: running && {expiresIn: hoursLeft(running), expiresAt: seconds(running.until)},
        ordersCounter: running && {
          title: 'Заказы по рекомендациям',
          subtitle: `Обычно за сутки приходит до ${PROMISED_ORDERS}`,
          currentOrdersNumber: running.orders,
          totalOrdersNumber: PROMISED_ORDERS,
        },
        previousSubscriptionSummary: ended && summaryOf(ended),
      }
    },

    /** The row of the balance screen. */
    entryPoint(accountId: string) {
      // Three outcomes: a running period with the hours left, an ended one with its end time, or,
      // for those who have had none, just an invitation.
      const {running, ended} = lastPeriod(accountId)
      if (running)
        return {
          title: TITLE,
          expiresInfo: hoursLeft(running),
          ordersReceived: running.orders,
          ordersTotal: PROMISED_ORDERS,
        }
      if (ended)
        return {
          title: TITLE,
          expiredAtText: 'Закончились ',
          expiredAtTs: seconds(ended.until),
          ordersReceived: ended.orders,
          ordersTotal: PROMISED_ORDERS,
        }
      return {title: TITLE, description: 'Посоветуем вас тем, кто не хочет выбирать'}
    },

    offerOf,

    buy(accountId: string, paying: Paying) {
      // take returns a reason when the purchase is refused and something falsy when it goes
      // through. A period still running is refused by way of the offer's own refusal.
      const refused = sales.take(accountId, offerOf(accountId), paying)
      if (refused) return notBought(refused)
      // Reached only after a successful sale, so a refusal leaves the old period in place. The new
      // one replaces it and counts its orders from 0, and the summary of the former period is
      // gone.
      periods.set(accountId, {until: Date.now() + DAY, orders: 0})
      return {
        success: true,
        title: 'Рекомендации подключены',
        description: 'Сутки будем советовать вас клиентам.',
      }
    },
  }
}
