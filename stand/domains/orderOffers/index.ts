import type {MutationSetOrderOfferArgs, QueryOrderOfferEditModalArgs} from '@vandro/network/schema.generated'
import {appLink} from '../../appLink'
import type {Caller, CreateDomain, Route} from '../../contract'
import {siteOf} from '../../siteOf'
import type {World} from '../../world'
import {createBalanceScreen} from '../balance/createBalanceScreen'
import {createOrderHistory} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {createChats} from '../chats/createChats'
import {bankPage} from '../payments/bankPage'
import {createMe} from '../profile/createMe'
import {createOffers, priceOf} from './createOffers'
import {BANKS, createPayouts} from './createPayouts'
import {sendOffer} from './dealings'
import {orderOffersOf} from './history'
import {formOf, howItWorks, summaryOf} from './offerSheets'

const LINKING_PAGE = '/payout-card'
const LOWEST_PRICE = 100

export const domain: CreateDomain = world => {
  const offers = world.use(createOffers)
  const payouts = world.use(createPayouts)
  const orders = world.use(createOrders)
  const chats = world.use(createChats)

  world.use(createMe).addProfileFields({orderOffers: (_arguments, caller) => orderOffersOf(world, caller)})
  world
    .use(createBalanceScreen)
    .addBlocks(() => ({safeDeal: {title: 'Безопасные сделки', description: 'Оплата заказов через Зелко'}}))

  function describeSheet({orderId, source}: QueryOrderOfferEditModalArgs, {account}: Caller) {
    if (!orders.byId(orderId)) return null
    const offer = offers.onOrder(account.id, orderId)
    if (!offer || (source === 'EDIT' && offer.stage === 'sent')) return formOf(offer)
    return summaryOf(offer, orderId, !!chats.orderChat(account, orderId))
  }

  function setOffer({orderId, details}: MutationSetOrderOfferArgs, {account}: Caller) {
    const values = Object.fromEntries(details.map(({key, value}) => [key, value]))
    if (!orders.byId(orderId)) return {success: false, mainMessage: 'Заказ не найден'}
    if (world.use(createOrderHistory).of(account.id).isTakenByAnother(orderId))
      return {success: false, mainMessage: 'Клиент выбрал другого специалиста'}
    if ((offers.onOrder(account.id, orderId)?.stage ?? 'sent') !== 'sent')
      return {success: false, mainMessage: 'Клиент уже принял условия и внёс оплату'}
    if (priceOf({details: values}) < LOWEST_PRICE)
      return {success: false, mainMessage: `Работа не может стоить меньше ${LOWEST_PRICE} ₽`}
    return {
      success: true,
      offerId: sendOffer(world, account, orderId, values).id,
      mainMessage: 'Предложение отправлено',
      additionalMessages: [
        'Сообщим, когда клиент его примет.',
        'Начинайте работу после того, как он внесёт оплату.',
      ],
      finishActionLabel: 'Хорошо',
    }
  }

  return {
    query: {
      orderOfferEditModal: describeSheet,
      orderOfferHowItWorksModal: (_arguments, caller) => howItWorks(siteOf(caller)),
    },
    mutation: {
      setOrderOffer: setOffer,
      saveSelectedPrepOrderOfferWithdrawalMethod({publicId}, {account}) {
        const own = payouts.of(account.id)
        if (!own.methods.some(method => method.publicId === publicId))
          return {success: false, message: 'Этот способ вывода больше недоступен'}
        own.selectedId = publicId
        return {success: true, successMessage: 'Способ вывода сохранён'}
      },
      addPrepOrderOfferWithdrawalMethodBankCard: (_arguments, caller) => ({
        success: true,
        redirectUrl: `${siteOf(caller)}${LINKING_PAGE}?linking=${payouts.beginLinking(caller.account.id)}`,
      }),
      addPrepOrderOfferWithdrawalMethodSBP({bankPublicId}, {account}) {
        const bank = BANKS.find(({publicId}) => publicId === bankPublicId)
        if (bank)
          payouts.add(account.id, {
            publicId: bank.publicId,
            type: 'SBP',
            title: bank.name,
            subtitle: 'СБП по номеру телефона',
          })
        return {success: !!bank}
      },
    },
    routes: linkingRoutes(world),
  }
}

/** The bank's page on which a card is linked. Its form comes back to the same address. */
function linkingRoutes(world: World): Route[] {
  const question = bankPage(`
<p>Учебный банк</p>
<h1>Карта для выплат</h1>
<form method="post">
  <button name="decision" value="link" class="main">Привязать карту</button>
  <button name="decision" value="cancel">Отмена</button>
</form>`)

  const result: Route['answer'] = ({query, body}) => {
    const isLinked =
      String(body) === 'decision=link' && world.use(createPayouts).endLinking(query.get('linking') ?? '')
    const link = appLink('offers_history', {card_status: isLinked ? 'success' : 'failure'})
    return bankPage(`
<h1>${isLinked ? 'Карта привязана' : 'Карта не привязана'}</h1>
<p><a href="${link.replaceAll('&', '&amp;')}">Вернуться в приложение</a></p>
<p><a href="/?link=${encodeURIComponent(link)}">Открыть приложение в этой вкладке</a></p>`)
  }

  return [
    {method: 'GET', path: LINKING_PAGE, answer: () => question},
    {method: 'POST', path: LINKING_PAGE, answer: result},
  ]
}
