/*
 * Turns a subscription and a grid of tariffs into what the app shows: the offer, the screen of a
 * running subscription, its PDF documents and its statistics. Tariff cards, feature texts and
 * discounts come from tariffs.ts, while this code adds what depends on the one subscription. Two
 * facts steer most of it: whether the subscription renews, and whether its paid time has passed by
 * the clock at the moment of the call. The status, the notices, the discount row and the question
 * about automatic payment are all chosen by them. Nothing here changes the subscription or the
 * balance.
 */
import type {
  ComfortActiveScreen,
  ComfortNotification,
  ComfortOfferScreen,
  ComfortStatistics,
} from '@vandro/network/schema.generated'
import sumBy from 'lodash/sumBy'
import {moneyText} from '~/entities/payment/money'
import {appLink} from '../../appLink'
import type {Account} from '../../contract'
import {DAY, dayOf} from '../../dates'
import type {Entry} from '../../ledger/entry'
import {offerPicture} from '../subscriptions/offerTexts'
import {lengthOf, type Subscription} from './createComfortStates'
import {drawPdf} from './drawPdf'
import {
  BASIC_MONTH,
  BID_DISCOUNTS,
  CLOSE,
  features,
  PERIOD_LIST,
  tariffOf,
  termsLink,
  titleOf,
  type Variant,
} from './tariffs'

/**
 * BASIC_MONTH goes in as the prechosen variant, and tariffOf compares by identity, so the grid
 * must hold that very object. With an equal copy in its place no card would be marked. A grid of
 * one variant still sends its card, but hides the list.
 */
export const offerScreen = (grid: Variant[], site: string): ComfortOfferScreen => ({
  title: 'Работайте с комфортом',
  description: 'Отклики дешевле, работы застрахованы, а анкету видит больше клиентов',
  icon: offerPicture(site, 'badge', 'diamondSolid'),
  hintLink: `${site}/documents/comfort/`,
  features: features(site),
  tariffList: {
    title: 'Выберите тариф',
    isVisible: grid.length > 1,
    tariffs: grid.map(variant => tariffOf(variant, BASIC_MONTH, site, false)),
  },
  periodList: PERIOD_LIST,
  buttons: [{text: 'Подключить'}],
})

/** Its renewal has failed. It goes on for some days, but makes no bids cheaper. */
export const isOverdue = ({renews, paidUntil}: Subscription) => renews && paidUntil < Date.now()

/**
 * The overdue case must be asked first. Such a subscription still has `renews` set, so the next
 * test would call it paid up to a day that has already passed.
 */
export function statusText(subscription: Subscription) {
  if (isOverdue(subscription)) return `Не оплачено с ${dayOf(subscription.paidUntil)}`
  return subscription.renews
    ? `Оплачено до ${dayOf(subscription.paidUntil)}`
    : `Закончится ${lastDayOf(subscription)}`
}

/** Without its renewals. One that is overdue ends today. */
const lastDayOf = ({paidUntil}: Subscription) => dayOf(Math.max(paidUntil, Date.now()))

/**
 * Only a sum that differs from the usual 300 000 stands here; the policy falls back to that for
 * every other code. The tariff cards state the same sums as plain text in TARIFFS, so a change has
 * to be made in both places.
 */
const INSURED_SUMS: Partial<Record<Variant['code'], number>> = {max: 1_000_000}

/** What stands in each, for whoever has the subscription. */
const DOCUMENTS: Record<string, (account: Account, subscription: Subscription) => string[]> = {
  // The number is made of the account's id and the tariff's code, so it stays the same through
  // renewals and changes with the tariff: account 12 on "max" would get "12-MAX".
  policy: ({id, name}, {variant, paidUntil}) => [
    `Номер: ${id}-${variant.code.toUpperCase()}`,
    `Застрахованы работы специалиста: ${name}`,
    `Страховая сумма: ${moneyText(INSURED_SUMS[variant.code] ?? 300_000)}`,
    `Действует до ${dayOf(paidUntil)}`,
  ],
  // Takes neither argument, as the rules read the same for each subscriber. A subscription is
  // still required, because policyOf asks for one before it looks here.
  rules: () => [
    'Страховой случай — ущерб имуществу клиента во время работ по заказу с Зелко.',
    'О нём нужно сообщить в поддержку в течение трёх дней и приложить фотографии.',
    'Не возмещаются ущерб, нанесённый намеренно, и работы без заказа.',
  ],
}

/**
 * Gives null for an unknown code and for an account without a subscription, so the caller has to
 * handle both. POLICIES is declared further down, which works because it is read only when this is
 * called, after the module has loaded.
 */
export async function policyOf(code: string | undefined, account: Account, subscription?: Subscription) {
  const policy = POLICIES.find(one => one.code === code)
  if (!policy || !subscription) return null
  // The key is the code of a found policy, not the string that was asked for, so only the codes in
  // POLICIES reach this table. A policy without an entry here would still be drawn, with its title
  // and no lines.
  const lines = DOCUMENTS[policy.code]?.(account, subscription) ?? []
  return drawPdf(`Zelko ${policy.code} ${account.id}`, policy.title, lines)
}

/**
 * Serves two purposes: policyOf finds the title of a PDF here, and paidFeatures sends the whole
 * list as the items of the documents modal. A new entry needs a function under the same code in
 * DOCUMENTS, or its PDF has no text.
 */
const POLICIES = [
  {
    code: 'policy',
    icon: 'FILE_SHIELD',
    title: 'Страховой полис',
    description: 'Покажите его клиенту, если он спросит',
    subtitle: 'Полис',
  },
  {
    code: 'rules',
    icon: 'DOCUMENT',
    title: 'Правила страхования',
    description: 'Что считается страховым случаем',
    subtitle: 'Правила',
  },
]

/**
 * `subscription.variant` should be an object out of `grid`, since the card of the current tariff
 * is marked by identity. The balance matters only to the notices, where it decides between topping
 * up and paying.
 */
export function activeScreen(
  grid: Variant[],
  subscription: Subscription,
  site: string,
  balance: number,
): ComfortActiveScreen {
  const {variant, renews, promotes, paymentType, paymentId} = subscription
  // Made for its items and the word for its period only. The variant is compared with itself here,
  // so `isPrechosen` is true and says nothing; the cards of the list below are made separately.
  const current = tariffOf(variant, variant, site, true)
  // This tariff has a bid discount of 0, so the feature about cheaper bids is filtered out by its
  // id, while the other features stay.
  const isStandard = variant.code === 'zelko_standard'
  return {
    title: `Тариф «${titleOf(variant)}»`,
    status: {
      color: isOverdue(subscription) ? 'ERROR500' : renews ? 'BLUE500' : 'TEXT_PRIMARY',
      text: statusText(subscription),
    },
    hintLink: `${site}/documents/comfort/`,
    paymentType,
    paymentId,
    notifications: notices(subscription, balance),
    // Its prices are agreed on without bids, so there is nothing to make cheaper.
    features: features(site).filter(({id}) => !isStandard || id !== 'CHEAPER_BIDS_FEATURE'),
    moreFeatures: {button: {text: 'Все возможности'}, modalInfo: {title: 'Что даёт подписка'}},
    featureBlock: {
      title: 'Сейчас действует',
      items: variant.code === 'free' ? current.items : paidFeatures(subscription),
    },
    listingPromotion: {
      title: 'Продвижение анкеты',
      description: 'Показываем вас выше в каталоге',
      isActive: promotes,
      modalInfo: {
        title: 'Отключить продвижение?',
        description: 'Клиенты будут реже находить вашу анкету сами.',
        buttons: [
          {text: 'Оставить', action: CLOSE, color: 'primaryDark'},
          {
            text: 'Отключить',
            action: 'ZELKO_COMFORT_SUBSCRIPTION_TURNOFF_LISTING_PROMOTION',
            color: 'secondary',
          },
        ],
      },
    },
    tariffBlock: {
      title: 'Сменить тариф',
      description: `Сейчас «${titleOf(variant)}», ${moneyText(variant.price)} за ${current.price.unit}`,
    },
    tariffList: {
      title: 'Тарифы',
      isVisible: grid.length > 1,
      tariffs: grid.map(other => tariffOf(other, variant, site, true)),
    },
    periodList: PERIOD_LIST,
    autoBill: {
      isActive: renews,
      button: {color: renews ? 'secondary' : 'primaryDark'},
      modalInfo: {items: current.items, ...(renews ? turnOffQuestion(subscription, site) : TURN_ON_QUESTION)},
    },
    disclaimers: [{code: 'terms', text: `Подписка действует по ${termsLink(site, 'этим условиям')}`}],
  }
}

/**
 * The rows of a paid tariff; activeScreen shows the plain items of the card for "free" instead. An
 * overdue subscription gets words in place of its percentage, because the discount rests until it
 * is paid. "zelko_standard" is asked for first, so its row stays the same when overdue.
 */
const paidFeatures = (subscription: Subscription) => [
  subscription.variant.code === 'zelko_standard'
    ? {icon: 'ZAP', title: 'Заказы без конкуренции', value: 'по вашему графику'}
    : {
        icon: 'PERCENT',
        title: 'Скидка на отклики',
        value: isOverdue(subscription) ? 'после оплаты' : `${BID_DISCOUNTS[subscription.variant.code]} %`,
      },
  {
    icon: 'SHIELD',
    title: 'Страховка работ',
    description: 'На всех ваших заказах',
    buttons: [
      {icon: 'DOWNLOAD', action: 'ZELKO_COMFORT_DOWNLOAD'},
      {icon: 'DOTS_HORIZONTAL', action: 'ZELKO_COMFORT_OPEN_DOWNLOAD_MODAL'},
    ],
    modalInfo: {title: 'Документы', items: POLICIES},
  },
]

/**
 * A function, unlike its counterpart for turning on, because the text names the last day and the
 * image needs the site. For an overdue subscription that day is today rather than the past
 * `paidUntil`. The header stands above the current tariff's items, which activeScreen adds.
 */
const turnOffQuestion = (subscription: Subscription, site: string) => ({
  image: offerPicture(site, 'banner', 'diamondSolid'),
  title: 'Отменить автопродление?',
  description: `Подписка будет действовать до ${lastDayOf(subscription)}.`,
  itemsHeader: 'Потом пропадут',
  buttons: [
    {text: 'Остаться', action: CLOSE, color: 'primaryDark'},
    {text: 'Всё равно отменить', action: 'ZELKO_COMFORT_SUBSCRIPTION_AUTOBILL_DISABLE', color: 'secondary'},
  ],
})

/**
 * Spread after `items` in activeScreen, so a key named `items` here would replace the tariff's own
 * list. The same holds for turnOffQuestion.
 */
const TURN_ON_QUESTION = {
  title: 'Включить автопродление?',
  description: 'Спишем деньги, когда закончится оплаченный срок.',
  itemsHeader: 'У вас останутся',
  buttons: [
    {text: 'Включить', action: 'ZELKO_COMFORT_SUBSCRIPTION_AUTOBILL_ENABLE', color: 'primaryDark'},
    {text: 'Не сейчас', action: CLOSE, color: 'secondary'},
  ],
}

/**
 * Without renewal there is just one notice, and the method returns before payment is looked at, as
 * nothing more will be charged. With renewal the two others are independent: both, either or
 * neither may appear, and an empty list means that all is in order.
 */
function notices(subscription: Subscription, balance: number): ComfortNotification[] {
  const {renews, paymentType, paymentId, variant} = subscription
  if (!renews)
    return [
      {
        icon: 'INFO',
        title: 'Автопродление отключено',
        description: `Подписка действует до ${lastDayOf(subscription)}. Больше мы ничего не спишем.`,
      },
    ]
  // Rounded up to whole roubles, so that topping up by the shown sum is enough: a price of 1990
  // and a balance of 1500.5 lack 489.5, shown as 490. Zero or less means that the balance covers
  // the price, and the button then offers to pay instead of topping up.
  const missing = Math.ceil(variant.price - balance)
  const overdue = {
    icon: 'ALERT_CIRCLE',
    type: 'ERROR',
    title: 'Не получилось продлить подписку',
    ...(missing > 0
      ? {
          description: `Чтобы она не отключилась, нужно ${variant.price.toLocaleString('ru-RU')}\u00A0₽. На\u00A0балансе не\u00A0хватает ${missing.toLocaleString('ru-RU')}\u00A0₽.`,
          button: {text: 'Пополнить', action: 'OPEN_DEEPLINK_OR_URL', deeplink: appLink('payment')},
        }
      : {
          description: `Оплатите ${moneyText(variant.price)} с баланса, чтобы она не отключилась.`,
          button: {text: 'Оплатить', action: 'ZELKO_COMFORT_PREP_PRONLONGATE'},
        }),
  }
  const noMethod = {
    icon: 'CARD',
    title: 'Нет способа оплаты',
    description: 'Без него подписка не продлится сама.',
    button: {text: 'Выбрать', action: 'ZELKO_COMFORT_CHOOSE_PAYMENT_METHOD'},
  }
  // The failed renewal comes first. Payment from the balance needs no `paymentId`, so its absence
  // counts only for the other payment types.
  return [
    ...(isOverdue(subscription) ? [overdue] : []),
    ...(paymentType !== 'BALANCE' && !paymentId ? [noMethod] : []),
  ]
}

/**
 * Views and letters are reckoned from the days alone, not counted from events: ten days give 410
 * views and, at one letter per five days, 2 letters.
 */
const SHOWN_A_DAY = 41
const DAYS_PER_LETTER = 5

/** Of the time that is paid for. */
export function statisticsOf(
  {variant, paidUntil}: Subscription,
  entries: readonly Entry[],
): ComfortStatistics {
  // The later of two moments: the start of the paid period, found by going back its length from
  // its end, and 30 days ago. A period that began 10 days ago counts 10 days; one that began 200
  // days ago counts its last 30.
  const since = Math.max(paidUntil - lengthOf(variant), Date.now() - 30 * DAY)
  const days = (Date.now() - since) / DAY
  // Bids are booked as negative amounts, so the signs are turned: -80 of money and -20 of bonus
  // add 100. Entries of other kinds or from before the period add 0.
  const spent = sumBy(entries, ({kind, at, money, bonus}) =>
    kind === 'bid' && at >= since ? -money - bonus : 0,
  )
  // What was spent is taken as the price after the discount, so the saving is worked out
  // backwards: 80 spent at 20 % means a full price of 100, and 80 * 20 / 80 gives 20. A discount
  // of 0 gives 0, while one of 100 would divide by zero.
  const discount = BID_DISCOUNTS[variant.code]
  return {
    title: 'Статистика премиума',
    description: 'За последние 30 дней',
    statisticsGroups: [
      {
        title: 'Анкета',
        items: [
          {
            title: 'Показы в каталоге',
            icon: 'EYE',
            value: Math.floor(days * SHOWN_A_DAY).toLocaleString('ru'),
          },
          {
            title: 'Клиенты написали сами',
            icon: 'MESSAGE_TEXT',
            value: `${Math.floor(days / DAYS_PER_LETTER)}`,
          },
        ],
      },
      {
        title: 'Отклики',
        items: [
          {
            title: 'Сэкономлено на скидке',
            icon: 'PIGGY_BANK',
            value: moneyText(Math.round((spent * discount) / (100 - discount))),
          },
        ],
      },
    ],
  }
}
