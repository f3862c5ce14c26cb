/*
 * Sells premium access by speciality and builds its screen, price list and purchase answers. Each
 * speciality bought gets a period of its own in one shared list, and what is active, what may be
 * bought and which board blocks are needless all follow from the periods still running. Durations
 * arrive in seconds, while end times are in milliseconds, so they are converted wherever the two
 * meet. A purchase first asks the sales module and adds periods only if nothing was refused.
 */
import type {
  PremiumStatsPageData,
  PremiumSubscriptionPrice,
  PremiumSubscriptionScreen,
} from '@vandro/network/schema.generated'
import max from 'lodash/max'
import uniqBy from 'lodash/uniqBy'
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY, dayOf} from '../../dates'
import type {World} from '../../world'
import {createSales, notBought, type Offer, type Paying} from '../payments/createSales'
import {createChosenServices} from '../specialties/createChosenServices'
import {days, daysUntil, roubles} from './offerTexts'

/**
 * Durations in seconds: 604 800 is 7 days and 2 592 000 is 30. They double as the keys of the
 * price table.
 */
const WEEK = 604_800
const MONTH = 2_592_000
/** For one speciality. */
const PRICES: Record<number, number> = {[WEEK]: 495, [MONTH]: 1590}
/** At the price of single weeks. */
const MONTH_WITHOUT_DISCOUNT = 2120

/**
 * Ids are strings here and in the periods, and they are compared as strings, so numeric ids must
 * be converted before they reach this module.
 */
const MARINAS_SPECIALITIES = [
  {id: '12', title: 'Математика', selected: true},
  {id: '15', title: 'Подготовка к ЕГЭ', selected: true},
  {id: '18', title: 'Физика'},
  {id: '21', title: 'Информатика'},
]
const SOLD_OUT = [{id: '24', title: 'Английский язык'}]

/**
 * Fixed figures, shown only while hasEnded holds for the account.
 */
const LAST_PERIOD: PremiumStatsPageData = {
  title: 'Премиум-доступ закончился',
  subtitle: 'Вот что он дал за неделю',
  description: 'Подключите его снова, чтобы не пропускать заказы.',
  buttonLabel: 'Подключить снова',
  specIds: [12, 15],
  subscriptionId: 77,
  duration: WEEK,
  blockRows: [
    [
      {key: 'orders', value: 46, title: 'заказов вы увидели раньше других', icon: 'Icon24MailOrders'},
      {key: 'chats', value: 7, title: 'клиентов ответили', icon: 'Icon24MessageText'},
    ],
    [
      {
        key: 'views',
        value: 38,
        units: '%',
        title: 'настолько чаще открывали анкету',
        icon: 'Icon24UserCheck',
      },
    ],
  ],
}

export interface PremiumChoice {
  specIds: string[]
  duration?: number | null
}

const ALREADY_ACTIVE = {
  title: 'Уже подключено',
  message: 'У этой специальности уже есть премиум-доступ.',
}

export const isForPremium = ({premiumSubscriptionPrice}: CreatePaymentRequest) => !!premiumSubscriptionPrice

/**
 * Each speciality costs the same, and a missing duration counts as a week: two for a month make 2
 * × 1590 = 3180.
 */
const priceOf = ({specIds, duration}: PremiumChoice) => specIds.length * (PRICES[duration ?? WEEK] ?? 0)
/**
 * Seconds to days: 604 800 × 1000 / DAY gives 7.
 */
const lengthInDays = (duration: number) => (duration * 1000) / DAY
/**
 * Rounded to whole roubles: 495 over 7 days is 70.7 and reads as 71, 1590 over 30 days is exactly
 * 53.
 */
const perDay = (price: number, duration: number) =>
  `${roubles(Math.round(price / lengthInDays(duration)))} в день`

const {marina, andrey, irina} = SAMPLE_ACCOUNTS

export function createPremium(world: World) {
  const sales = world.use(createSales)
  // Grows with each purchase and is never pruned; ended periods are filtered out on reading. One
  // account starts with three days left, so an active state can be seen without buying.
  const periods = [{accountId: andrey.id, specId: '211', until: Date.now() + 3 * DAY}]

  const runningOf = (accountId: string) =>
    periods.filter(period => period.accountId === accountId && period.until > Date.now())
  const activeIds = (accountId: string) => runningOf(accountId).map(({specId}) => specId)
  // The latest end among the running periods, or undefined when none is running, which callers use
  // as the test for having premium at all.
  const activeUntil = (accountId: string) => max(runningOf(accountId).map(({until}) => until))

  /** Marina's go with the figures of her last period; the others are offered what their profile holds. */
  function specialitiesOf(accountId: string) {
    if (accountId === marina.id) return {onSale: MARINAS_SPECIALITIES, soldOut: SOLD_OUT}
    const services = world.use(createChosenServices).list(accountId)
    // Several services may share a specialty, so they are reduced to one entry each, and the first
    // is preselected.
    const onSale = uniqBy(services, 'specialtyId').map(({specialtyId, specialtyTitle}, place) => ({
      id: specialtyId,
      title: specialtyTitle,
      selected: place === 0,
    }))
    return {onSale, soldOut: []}
  }

  // Splits what is on sale into active and available specialities, so none appears in both lists.
  // The error texts are spread in last, and the one for a single account comes after the one for
  // an empty profile, so it wins if both apply.
  function screen(accountId: string, site: string, duration = WEEK): PremiumSubscriptionScreen {
    const until = activeUntil(accountId)
    const {onSale, soldOut} = specialitiesOf(accountId)
    const isActive = ({id}: {id: string}) => activeIds(accountId).includes(id)
    const price = `${roubles(PRICES[duration] ?? 0)} за ${days(lengthInDays(duration))}`
    return {
      active: until ? {daysLeft: `Ещё ${daysUntil(until)}`, activeTil: `до ${dayOf(until)}`} : null,
      priceDescription: 'Цена зависит от числа специальностей',
      pricePerSpecialityText: `Каждая специальность — ${price}`,
      activeSpecialities: onSale.filter(isActive),
      availableSpecialities: onSale
        .filter(speciality => !isActive(speciality))
        .map(speciality => ({...speciality, price})),
      unavailableSpecialities: soldOut,
      infoTitle: 'Премиум-доступ',
      infoLink: `${site}/documents/premium/`,
      statsPageData: hasEnded(accountId) ? LAST_PERIOD : null,
      ...(onSale.length === 0 && {
        errorTitle: 'Пока премиум недоступен',
        errorDescription: 'Сначала добавьте в анкету хотя бы одну специальность.',
      }),
      ...(accountId === irina.id && {
        errorTitle: 'Пока премиум недоступен',
        errorDescription: 'В ваших специальностях все места заняты. Загляните через пару дней.',
      }),
    }
  }

  // Works from the choice alone, without an account. The two tariffs are always quoted for the
  // same specialities, whichever duration is chosen.
  function price(choice: PremiumChoice): PremiumSubscriptionPrice {
    const duration = choice.duration ?? WEEK
    const total = priceOf(choice)
    // Overrides the duration of the choice, so the week and the month are priced by the same rule
    // as the total.
    const tariff = (seconds: number) => {
      const sum = priceOf({...choice, duration: seconds})
      return {
        title: days(lengthInDays(seconds)),
        duration: seconds,
        priceText: roubles(sum),
        pricePerDay: perDay(sum, seconds),
      }
    }
    // For one speciality by the month the total is 1590 against an old price of 2120, which is the
    // 25 % of the label. That label is plain text and has to be changed together with the prices.
    return {
      price: total,
      currency: '₽',
      daysLeft: days(lengthInDays(duration)),
      priceText: roubles(total),
      pricePerDay: perDay(total, duration),
      period: `С ${dayOf(Date.now())} по ${dayOf(Date.now() + duration * 1000)}`,
      buyButton: `Оплатить ${roubles(total)}`,
      tariffsBlock: {
        title: 'Срок',
        tariffs: [
          tariff(WEEK),
          {
            ...tariff(MONTH),
            discountText: '−25 %',
            priceOld: roubles(MONTH_WITHOUT_DISCOUNT * choice.specIds.length),
          },
        ],
      },
    }
  }

  // One speciality that is already active refuses the whole order, even if the others are free.
  const offerOf = (accountId: string, choice: PremiumChoice): Offer => ({
    price: {kind: 'subscription', subject: 'Премиум-доступ', money: priceOf(choice)},
    refusal: choice.specIds.some(id => activeIds(accountId).includes(id)) ? ALREADY_ACTIVE : undefined,
    isFor: isForPremium,
  })

  function buy(accountId: string, choice: PremiumChoice, paying: Paying) {
    const refused = sales.take(accountId, offerOf(accountId, choice), paying)
    if (refused) return notBought(refused)
    // All specialities of one order end together. Earlier periods are left alone, so a short
    // purchase does not cut a longer one.
    const until = Date.now() + (choice.duration ?? WEEK) * 1000
    periods.push(...choice.specIds.map(specId => ({accountId, specId, until})))
    return {
      success: true,
      title: 'Премиум-доступ подключён',
      description: `До ${dayOf(until)} вы будете видеть заказы раньше других.`,
    }
  }

  // Screen above calls this constant although it is declared later; that works because screen runs
  // only after createPremium has returned. A new purchase makes it false until that period ends.
  const hasEnded = (accountId: string) => accountId === marina.id && !activeUntil(accountId)

  return {
    screen,
    price,
    offerOf,
    buy,
    activeUntil,

    /** The blocks of the board that would offer what this specialist has, or speak of what never was. */
    needlessBlocks(accountId: string) {
      // With premium running both blocks go. After an ended period both stay, and an account that
      // has neither loses only the offer to repeat.
      if (activeUntil(accountId)) return ['PREMIUM_BLOCK', 'PREMIUM_REPEAT_BLOCK']
      return hasEnded(accountId) ? [] : ['PREMIUM_REPEAT_BLOCK']
    },
  }
}
