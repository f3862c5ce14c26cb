import {OrderNavigationSource} from '@vandro/rke-navigation/orderLinks'
import type {DeepLinkType, DeepLinkTypeCreator, LinkPairs, OfferRequest} from '../DeepLinkType'
import {linkLog} from '../linkLog'
import {
  DEEPLINK_ORIGIN_LABEL_PREFIX,
  OFFER_MODAL_SOURCE_DEEPLINK_KEY,
  PREP_INVITES_LABEL,
  STANDARD_PRICE_TABLE_DEEPLINK_PARAM,
  SUB2,
  SUB3,
  WITH_REVIEW,
  ZELKO_STANDARD_ORDER_WIDGET_DEEPLINK_PARAM,
} from '../linkParameters'

function readOfferRequest(pairs: LinkPairs): OfferRequest {
  const offerModalSource = pairs[OFFER_MODAL_SOURCE_DEEPLINK_KEY]
  return {openOfferModal: Boolean(offerModalSource), offerModalSource}
}

function refuse(reason: string, data: Record<string, unknown>) {
  linkLog.warn(reason, data)
  return null
}

export const createOrderDeepLinkType: DeepLinkTypeCreator = pairs => {
  // Unlike in a link to a chat, whatever follows the digits is ignored.
  const orderId = Number.parseInt(pairs[SUB2] ?? '', 10)
  if (!orderId) return refuse('orderId is NaN', {orderId, orderParams: pairs})

  const {FROM_INBOX_DEEPLINK, DEFAULT} = OrderNavigationSource
  const params = {
    orderId,
    fromWhichScreen:
      pairs.fromWhichScreen ?? (pairs[SUB3] === PREP_INVITES_LABEL ? FROM_INBOX_DEEPLINK : DEFAULT),
    deepLinkOrigin: pairs[DEEPLINK_ORIGIN_LABEL_PREFIX]?.toLowerCase(),
    withReview: pairs[WITH_REVIEW] === 'true',
    ...readOfferRequest(pairs),
    openZelkoStandardPriceTableModal: Boolean(pairs[STANDARD_PRICE_TABLE_DEEPLINK_PARAM]),
  }
  return {navigateTo: 'order', params}
}

export function createChatDeepLinkType(pairs: LinkPairs, isAdminChat = false): DeepLinkType | null {
  const orderId = Number(pairs[SUB2])
  const chatId = Number(pairs[SUB3])
  if (!orderId || !chatId) return refuse('chatId or orderId is NaN', {orderId, chatId, orderParams: pairs})
  return {navigateTo: 'chat', params: {orderId, chatId, isAdminChat, ...readOfferRequest(pairs)}}
}

export const createClientChatDeepLinkType: DeepLinkTypeCreator = pairs => {
  const orderId = Number(pairs[SUB2])
  if (!orderId) return refuse('orderId is NaN for CLIENT_CHAT', {orderId, orderParams: pairs})

  const params = {
    orderId,
    ...readOfferRequest(pairs),
    openZelkoStandardOrderOffer: Boolean(pairs[ZELKO_STANDARD_ORDER_WIDGET_DEEPLINK_PARAM]),
    openZelkoStandardPriceTableModal: Boolean(pairs[STANDARD_PRICE_TABLE_DEEPLINK_PARAM]),
  }
  return {navigateTo: 'client_chat', params}
}

export const createOffersHistoryDeepLinkType: DeepLinkTypeCreator = pairs => {
  const orderId = pairs.order_id ?? pairs.orderId ?? pairs[SUB2]
  const {offerModalSource} = readOfferRequest(pairs)
  const openOfferModal = Boolean(offerModalSource && orderId)
  return {
    navigateTo: 'offers_history',
    params: {fromDeeplink: true, orderId, openOfferModal, offerModalSource, card_status: pairs.card_status},
  }
}
