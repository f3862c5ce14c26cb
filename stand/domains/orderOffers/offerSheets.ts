import type {OrderOfferHowItWorksModal} from '@vandro/network/schema.generated'
import {appLink} from '../../appLink'
import {type Offer, priceOf, STAGES} from './createOffers'

function blocksOf(values: Offer['details']) {
  const detail = (
    key: string,
    label: string,
    icon: string,
    more?: {required?: boolean; comment?: string},
  ) => ({key, label, value: values[key], icon: {name: icon}, ...more})
  return [
    {
      title: 'Когда начнёте',
      details: [
        detail('START_DATE', 'Дата', 'CALENDAR', {required: true}),
        detail('START_TIME', 'Время', 'CLOCK'),
      ],
    },
    {
      title: 'Работа и цена',
      subtitle: 'Клиент увидит это в чате',
      details: [
        detail('PRICE', 'Стоимость', 'RUB_CIRCLE', {required: true, comment: 'За всю работу'}),
        detail('DESCRIPTION', 'Что входит в работу', 'MESSAGE_TEXT'),
        detail('WARRANTY', 'Гарантия', 'SHIELD'),
      ],
    },
  ]
}

const HOW_IT_WORKS = {type: 'OPEN_INFO_MODAL', label: 'Как это работает', style: 'SECONDARY'}

export const formOf = (offer?: Offer) => ({
  offer,
  mode: 'EDIT',
  statusBlock: offer && STAGES[offer.stage],
  title: offer ? 'Изменить условия' : 'Предложите условия',
  subtitle: 'Клиент оплатит работу заранее, а мы сохраним деньги до её окончания.',
  subtitleAction: HOW_IT_WORKS,
  warningMessage: offer && 'Клиенту придётся принять условия заново',
  detailsBlocks: blocksOf(offer?.details ?? {}),
  actions: [
    {type: 'CANCEL', label: 'Отмена', style: 'SECONDARY'},
    {type: 'CHANGE_DETAILS', label: 'Отправить', style: 'PRIMARY'},
  ],
  actionsStyle: 'HORIZONTALLY',
})

/** The app writes a start with its time of day, so the summary names both in one detail. */
function summaryBlocksOf(offer: Offer) {
  const {START_DATE: day = '', START_TIME: time} = offer.details
  const values = {
    ...offer.details,
    START_DATE: day && time ? `${day}T${time}` : day,
    PRICE: `${priceOf(offer).toLocaleString('ru-RU')} ₽`,
  }
  return blocksOf(values)
    .map(block => ({
      ...block,
      details: block.details.filter(({key, value}) => value && key !== 'START_TIME'),
    }))
    .filter(({details}) => details.length > 0)
}

export function summaryOf(offer: Offer, orderId: string, hasChat: boolean) {
  const deeplink = appLink('order', {sub2: orderId, offer_modal_source: 'EDIT'})
  const edit = {
    type: 'OPEN_EDIT_MODE',
    label: 'Изменить',
    style: 'SECONDARY',
    link: {__typename: 'OrderOfferActionLinkDeeplink', deeplink},
  }
  return {
    offer,
    mode: 'VIEW',
    statusBlock: STAGES[offer.stage],
    title: 'Ваше предложение',
    subtitle: STAGES[offer.stage].about,
    detailsBlocks: summaryBlocksOf(offer),
    actions: [
      ...(hasChat ? [{type: 'GO_TO_CHAT', label: 'Перейти в чат', style: 'PRIMARY'}] : []),
      ...(offer.stage === 'sent' ? [edit] : []),
      HOW_IT_WORKS,
    ],
    actionsStyle: 'VERTICALLY',
  }
}

const step = (icon: string, iconBackground: string, title: string, description: string) => ({
  icon: {name: icon},
  iconBackground,
  title,
  description,
})

export const howItWorks = (site: string): OrderOfferHowItWorksModal => ({
  title: 'Как работает безопасная сделка',
  infoBlocks: [
    step('FILE_CHECK_SOLID', 'BLUE_500', 'Вы предлагаете условия', 'Дата, цена и что входит в работу'),
    step('LOCK_SOLID', 'PURPLE_500', 'Клиент вносит оплату', 'Деньги хранятся у нас, пока вы работаете'),
    step(
      'WALLET_SOLID',
      'SUCCESS_500',
      'Вы получаете деньги',
      'На карту или по СБП, когда клиент примет работу',
    ),
  ],
  informationLinkText: 'Подробные условия',
  informationLink: `${site}/documents/raznoe/oferta/`,
})
