/*
 * Keeps the tariffs, their prices and their discounts, and makes the cards and feature texts that
 * the offer and the active screen share. A tariff's wording stands apart from its prices: one code
 * in TARIFFS can have several variants, one for each period. The variants are shared objects, and
 * tariffOf recognises the prechosen one by identity, so they must be passed on as they are and not
 * copied. Percentages in the texts are filled in from BID_DISCOUNTS, which keeps them equal to the
 * discount used in the statistics.
 */
import type {ComfortTariff, KePrepComfortSubscriptionFeature} from '@vandro/network/schema.generated'
import {moneyText} from '~/entities/payment/money'
import {offerPicture} from '../subscriptions/offerTexts'

/** What a subscription takes off the price of a bid, in per cent. */
export const BID_DISCOUNTS = {free: 0, basic: 20, max: 40, zelko_standard: 0}

/**
 * The keys make up the type of `Variant.code`, so a tariff added here also needs an entry in
 * BID_DISCOUNTS, which is indexed by that type. Each pair in `gives` is an icon and its text, in
 * this order. The insured sums are typed by hand and have to agree with those printed in the
 * policy.
 */
const TARIFFS = {
  free: {title: 'Старт', gives: [['MESSAGE_TEXT', 'Заказы, отклики и чаты']]},
  basic: {
    title: 'Комфорт',
    gives: [
      ['PERCENT', `Отклики на ${BID_DISCOUNTS.basic} % дешевле`],
      ['SHIELD', 'Страховка работ до 300 000 ₽'],
      ['ROCKET', 'Анкета выше в каталоге'],
    ],
  },
  max: {
    title: 'Максимум',
    gives: [
      ['PERCENT', `Отклики на ${BID_DISCOUNTS.max} % дешевле`],
      ['SHIELD', 'Страховка работ до 1 000 000 ₽'],
      ['ROCKET', 'Анкета выше в каталоге'],
    ],
  },
  zelko_standard: {
    title: 'Стандарт',
    gives: [
      ['ZAP', 'Заказы без конкуренции'],
      ['WALLET', 'Цена известна заранее'],
      ['SHIELD', 'Страховка работ до 300 000 ₽'],
    ],
  },
}

/**
 * One tariff for one period at one price. The same code may stand in a grid twice, so code and
 * period together tell variants apart.
 */
export interface Variant {
  code: keyof typeof TARIFFS
  periodCode: 'month' | 'year'
  price: number
  /**
   * Set only where the card should show a reduction; without it tariffOf sends no discount.
   */
  formerPrice?: number
}

/**
 * Has a name of its own because the offer preselects it. The grid below must contain this object
 * itself, not an equal literal.
 */
export const BASIC_MONTH: Variant = {code: 'basic', periodCode: 'month', price: 1990}

/**
 * The former price of the yearly "basic" is twelve monthly ones: 12 * 1990 = 23880. "max" is sold
 * by the year only, whereas "free" stands here for both periods.
 */
export const USUAL_GRID: Variant[] = [
  BASIC_MONTH,
  {code: 'basic', periodCode: 'year', price: 15990, formerPrice: 23880},
  {code: 'max', periodCode: 'year', price: 29990},
  {code: 'free', periodCode: 'month', price: 0},
  {code: 'free', periodCode: 'year', price: 0},
]

export const STANDARD_MONTH: Variant = {code: 'zelko_standard', periodCode: 'month', price: 2990}

/**
 * The spread copies the array but not the variants, so BASIC_MONTH is the same object in both
 * grids and is still found as the prechosen one.
 */
export const GRID_WITH_STANDARD: Variant[] = [...USUAL_GRID, STANDARD_MONTH]

/**
 * The codes are the values of `Variant.periodCode`, and the prechosen month agrees with
 * BASIC_MONTH. Another default has to be changed in both.
 */
export const PERIOD_LIST = {
  title: 'На какой срок подключить?',
  description: 'Подписка продлевается сама. Отключить продление можно в любой момент.',
  periods: [
    {code: 'month', title: 'Месяц', isPrechosen: true},
    {code: 'year', title: 'Год', saleLabel: 'Выгодно'},
  ],
}

export const CLOSE = 'ZELKO_COMFORT_CLOSE_MODAL'

export const titleOf = ({code}: Variant) => TARIFFS[code].title

/**
 * Gives HTML for the texts of disclaimers. The path begins with a slash, so `site` has to come
 * without one at its end.
 */
export const termsLink = (site: string, text: string) => `<a href="${site}/documents/comfort/">${text}</a>`

/**
 * Makes the card of one variant together with the modal that confirms it. `prechosen` only sets
 * the mark, and `isChange` only picks the wording for somebody who already has a subscription;
 * neither touches the price.
 */
export function tariffOf(
  variant: Variant,
  prechosen: Variant,
  site: string,
  isChange: boolean,
): ComfortTariff {
  const {code, periodCode, price, formerPrice} = variant
  const title = titleOf(variant)
  const items = TARIFFS[code].gives.map(([icon, gain]) => ({icon, title: gain}))
  // Both words look the same after "раз в" in the modal below and after "за" in the tariff block
  // of the active screen, so one form serves both.
  const unit = periodCode === 'month' ? 'месяц' : 'год'
  // The share taken off, in whole per cent: 15990 instead of 23880 leaves about 66.96 %, so 33 is
  // shown. The test for a former price also keeps a zero from becoming the divisor.
  const discount = formerPrice ? {value: Math.round(100 - (100 * price) / formerPrice), unit: '%'} : null
  const confirmLabel = isChange ? 'Сменить тариф' : 'Подключить'
  return {
    code,
    periodCode,
    title,
    items,
    isPrechosen: variant === prechosen,
    needToPay: price > 0,
    price: {value: price, valueWithoutDiscount: formerPrice, currency: '₽', unit, discount},
    modalInfo: {
      title: isChange ? `Перейти на «${title}»?` : `Подключить «${title}»?`,
      description:
        price > 0 ? `Спишем ${moneyText(price)} сейчас, а потом — раз в ${unit}.` : 'Это бесплатно.',
      itemsHeader: 'Что входит',
      items,
      buttons: [
        {text: confirmLabel, action: 'ZELKO_COMFORT_CONFIRM', color: 'primaryDark'},
        {text: 'Не сейчас', action: CLOSE, color: 'secondary'},
      ],
      disclaimers: [
        {
          code: 'terms',
          text: `Соглашаюсь с ${termsLink(site, 'условиями подписки')}`,
          hasCheckbox: true,
          errorText: 'Нужно согласие с условиями подписки',
        },
      ],
    },
  }
}

/**
 * The ids matter beyond this list: activeScreen drops 'CHEAPER_BIDS_FEATURE' by its id for one
 * tariff, and renaming it here alone would bring it back there. A function, because the images and
 * links need the site.
 */
export const features = (site: string): KePrepComfortSubscriptionFeature[] => [
  {
    id: 'CHEAPER_BIDS_FEATURE',
    title: 'Отклики дешевле',
    description: 'Скидка на каждый платный отклик',
    conditionText: `До ${BID_DISCOUNTS.max} %`,
    fullTitle: 'Отклики дешевле',
    fullConditionText: `${BID_DISCOUNTS.basic} % на «Комфорте», ${BID_DISCOUNTS.max} % на «Максимуме»`,
    fullDescription: 'Скидка учтена в цене, которую вы видите перед отправкой отклика.',
    icon: 'PERCENT_SOLID',
    iconBackgroundColor: 'ACCENT_GREEN',
    image: offerPicture(site, 'banner', 'percent'),
  },
  {
    id: 'INSURANCE_FEATURE',
    title: 'Страховка работ',
    description: 'Если что-то повредите у клиента, заплатит страховая',
    fullTitle: 'Страховка работ',
    fullDescription: 'Полис действует на всех заказах, которые вы нашли у нас, пока действует подписка.',
    icon: 'SHIELD_SOLID',
    iconBackgroundColor: 'BLUE500',
    image: offerPicture(site, 'banner', 'shieldSolid'),
    disclaimers: [{code: 'insurance', text: `Подробности — в ${termsLink(site, 'правилах страхования')}`}],
  },
  {
    id: 'ORDERS_WITHOUT_COMPETITION_FEATURE',
    title: 'Заказы без конкуренции',
    description: 'Клиент достаётся тому, кто откликнулся первым',
    fullTitle: 'Заказы без конкуренции',
    fullDescription:
      'Цена и время уже согласованы с клиентом. Укажите свои рабочие часы и берите то, что подходит.',
    icon: 'ZAP_SOLID',
    iconBackgroundColor: 'PURPLE500',
    image: offerPicture(site, 'banner', 'zapSolid'),
  },
]
