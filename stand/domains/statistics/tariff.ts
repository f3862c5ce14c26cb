/*
 * Describes the commission tariff to a specialist: the current level, messages about access and
 * payments, and the commissions to pay. tariff builds the main answer and tariffLevels the list of
 * all levels; both take the level from Figures and draw the same diagram. Levels count from 1
 * while LEVELS is indexed from 0, so at level 2 the list marks the second and third entries, and
 * at level 5 only the last.
 */
import type {
  KeProfileStatsMessage,
  KeProfileStatsTml,
  KeProfileStatsTmlLevels,
} from '@vandro/network/schema.generated'
import type {OrderForPayment} from '~/entities/payment/balance/BalanceScreenData'
import type {Figures} from './figures'

/** How many bids on the commission tariff each level gives a day, and what it takes. */
const LEVELS = [
  {title: 'Старт', bids: 'До 5 откликов в день', terms: 'С него начинают все.'},
  {title: 'Уверенный', bids: 'До 10 откликов в день', terms: 'Нужно оплатить комиссию за 3 заказа.'},
  {title: 'Опытный', bids: 'До 20 откликов в день', terms: 'Нужно оплатить комиссию за 10 заказов.'},
  {title: 'Мастер', bids: 'До 40 откликов в день', terms: 'Нужно оплатить комиссию за 25 заказов.'},
  {title: 'Эксперт', bids: 'Откликайтесь без ограничений', terms: 'Нужно оплатить комиссию за 50 заказов.'},
]

/** The statistics name only the commissions that fall due first; the balance lists them all. */
const NEAREST_COMMISSIONS = 2

/**
 * The level goes out twice, as a number and as the text to display.
 */
const diagramOf = ({level, isTariffAvailable}: Figures) => ({
  type: 'TML_LEVEL',
  tariffAvailable: isTariffAvailable,
  level,
  text: String(level),
  subtext: 'уровень',
})

/**
 * The two conditions are independent: a paused tariff with unpaid commissions yields four
 * messages, the pause first, and an available one without commissions yields an empty list.
 */
function messagesOf(isAvailable: boolean, hasCommissions: boolean, rules: {url: string; title: string}) {
  const paused: KeProfileStatsMessage = {
    type: 'MESSAGE_TYPE_GRAY',
    icon: 'ICON_MESSENGER',
    title: 'Тариф приостановлен',
    description: [{text: 'Напишите в поддержку, чтобы вернуть доступ.'}],
  }
  // Built on each call but used only when there is something to pay. Spreading rules into a piece
  // of the description adds the url and title that make it a link.
  const aboutCommissions: KeProfileStatsMessage[] = [
    {
      type: 'MESSAGE_TYPE_GRAY',
      icon: 'ICON_LOCK',
      responseLimit: 0,
      title: 'Откликов сверх лимита',
      description: [
        {text: 'Появятся, когда не останется неоплаченных заказов. '},
        {text: 'Подробнее', ...rules},
      ],
    },
    {
      type: 'MESSAGE_TYPE_YELLOW',
      icon: 'ICON_WARNING',
      title: 'Скоро срок оплаты',
      description: [{text: 'Оплатите комиссию на этой неделе, чтобы сохранить уровень.'}],
      showOrdersButtonText: 'Посмотреть заказы',
    },
    // Of a kind that the app doesn't know yet.
    {
      type: 'MESSAGE_TYPE_BLUE',
      icon: 'ICON_CALENDAR',
      title: 'Уровень обновляется по понедельникам',
      description: [{text: 'Оплаты этой недели учтём в следующий раз.'}],
    },
  ]
  return [...(isAvailable ? [] : [paused]), ...(hasCommissions ? aboutCommissions : [])]
}

export function tariff(figures: Figures, commissions: OrderForPayment[], site: string): KeProfileStatsTml {
  const {level, isTariffAvailable} = figures
  // Level 3 picks index 2, "Опытный". The texts below rely on the level being from 1 to 5; the
  // empty object only keeps the destructuring from throwing.
  const {title, bids} = LEVELS[level - 1] ?? {}
  const rules = {url: `${site}/documents/commission-levels`, title: 'Уровни тарифа'}
  // A paused tariff changes the summary alone; the title below still names the level, in line with
  // the promise that it is kept.
  const summary = isTariffAvailable
    ? {
        summaryTitle: `Уровень «${title}»`,
        summaryDescription: `${bids}. Спасибо, что вы с нами\u00a0&#10084;&#65039;`,
      }
    : {summaryTitle: 'Тариф приостановлен', summaryDescription: 'Уровень сохранится, когда доступ вернётся.'}

  // The first two commissions are taken in the order given, without sorting, so the caller decides
  // which are nearest. Their ids become text and payment_deadline is renamed, while the other
  // fields pass through.
  return {
    ...summary,
    diagram: diagramOf(figures),
    title: `Ваш уровень — «${title}»`,
    description: [
      {
        text: 'За заказы с комиссией вы платите, только когда их получили. Чем выше уровень, тем больше откликов в день — об этом в ',
      },
      {text: 'правилах тарифа', ...rules},
      {text: '. Спасибо, что вы с нами\u00a0&#10084;&#65039;'},
    ],
    allLevelsButtonText: 'Все уровни',
    messages: messagesOf(isTariffAvailable, commissions.length > 0, rules),
    tipsTitle: 'Как повысить уровень',
    tips: [
      {
        title: 'Платите комиссию в срок',
        description: 'Каждый оплаченный заказ приближает следующий уровень.',
      },
      {
        title: 'Сообщайте, чем всё кончилось',
        description: 'Отмечайте в чате, договорились ли вы с клиентом.',
      },
    ],
    ordersForPayment: commissions.slice(0, NEAREST_COMMISSIONS).map(({id, payment_deadline, ...order}) => ({
      ...order,
      id: String(id),
      paymentDeadline: payment_deadline,
    })),
  }
}

/** The specialist's own level is marked, and the next one. */
export const tariffLevels = (figures: Figures): KeProfileStatsTmlLevels => ({
  diagram: diagramOf(figures),
  levels: LEVELS.map(({title, bids, terms}, place) => ({
    level: place + 1,
    title,
    description: `${bids}. ${terms}`,
    active: place + 1 === figures.level || place === figures.level,
  })),
})
