import {appLink} from '../../appLink'
import type {Caller} from '../../contract'
import {siteOf} from '../../siteOf'
import type {World} from '../../world'
import {createOrders} from '../board/createOrders'
import {offerPicture} from '../subscriptions/offerTexts'
import {createOffers, type Offer, priceOf, STAGES, startOf} from './createOffers'
import {BANKS, createPayouts, type PayoutMethod} from './createPayouts'

const KINDS = {
  CARD: {__typename: 'PrepOrderOfferWithdrawalMethodCard', icon: 'card'},
  SBP: {__typename: 'PrepOrderOfferWithdrawalMethodSBP', icon: 'sbp'},
  WALLET: {__typename: 'PrepOrderOfferWithdrawalMethodOther', icon: 'wallet'},
}

const textPart = (text?: string) => ({__typename: 'PrepOrderOfferText', type: 'TEXT', text})
const DIVIDER = {__typename: 'PrepOrderOfferTextDivider', type: 'DIVIDER', symbol: '·'}

/** The money of finished work. The reports read its digits up to the first space, so it is not grouped. */
function payableTextOf(offers: Offer[]) {
  return `${offers.filter(({stage}) => stage === 'done').reduce((sum, offer) => sum + priceOf(offer), 0)} ₽`
}

function rowOf(world: World, offer: Offer) {
  const {id, orderId, stage} = offer
  const order = world.use(createOrders).byId(orderId ?? '')
  const {title, color, icon} = STAGES[stage]
  const start = startOf(offer)
  return {
    offerId: id,
    subject: order?.title ?? offer.subject,
    status: {title, color},
    description: [
      ...(start ? [textPart(start), DIVIDER] : []),
      textPart(order?.client.name ?? 'Заказ в архиве'),
    ],
    deeplink: orderId && appLink('offers_history', {order_id: orderId, offer_modal_source: 'HISTORY'}),
    paymentInfo: {icon, iconColor: color, priceInTextFormat: `${priceOf(offer).toLocaleString('ru-RU')} ₽`},
  }
}

export function orderOffersOf(world: World, caller: Caller) {
  const offers = world.use(createOffers).of(caller.account.id)
  const {methods, selectedId} = world.use(createPayouts).of(caller.account.id)
  const selected = methods.find(({publicId}) => publicId === selectedId)
  const viewOf = (method: Omit<PayoutMethod, 'publicId'>) => ({
    ...method,
    __typename: KINDS[method.type].__typename,
    iconLink: `${siteOf(caller)}/uikit/icons/24/${KINDS[method.type].icon}.png`,
  })

  return {
    balanceHistory: {
      label: 'Безопасные сделки',
      forWithdrawal: {blockLabel: 'Доступно для вывода', balanceText: payableTextOf(offers)},
      withdrawalMethodBlock: {
        warningMessage: selected ? null : 'Чтобы получать деньги за заказы, добавьте способ вывода',
        buttonText: 'Добавить способ вывода',
        selectedMethod: selected && viewOf(selected),
      },
      offersHistory: {label: 'История предложений', offers: offers.map(offer => rowOf(world, offer))},
    },
    withdrawalMethodModal: {
      title: 'Куда выводить деньги',
      methods: methods.map(viewOf),
      selectedPublicId: selectedId,
      addMethodBlock: [
        viewOf({type: 'CARD', title: 'Новая карта', subtitle: 'Привяжем на странице банка'}),
        viewOf({type: 'SBP', title: 'Счёт в банке по СБП', subtitle: 'По вашему номеру телефона'}),
      ],
      sbpSelectionBlock: {
        title: 'Выберите банк',
        subtitle: 'Переведём деньги по номеру телефона из анкеты',
        warningMessage: 'Счёт должен быть открыт на ваше имя',
        searchPlaceholder: 'Название банка',
        banks: BANKS.map((bank, index) => ({
          ...bank,
          // Not every bank has a picture.
          iconLink: index % 4 === 3 ? null : offerPicture(siteOf(caller), 'badge', 'bankNoteSolid'),
        })),
        buttonText: 'Выбрать банк',
      },
      buttonText: methods.length > 0 ? 'Сохранить' : null,
    },
  }
}
