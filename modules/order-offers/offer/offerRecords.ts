import type {OrderOfferEditModalSourceEnum} from '@vandro/network/schema.generated'
import type {RefObject} from 'react'
import type {OfferDraft} from './formValues'
import type {OrderOfferEditModalQuery, SetOrderOfferMutation} from './offer.generated'

/** All that shows an offer: the sheet, the history, and the blocks of cards and chats. */
export const OFFER_READERS = {
  predicate: ({queryKey: [name]}: {queryKey: readonly unknown[]}) =>
    name === 'OrderOfferEditModal' || name === 'OrderOffersHistory',
}

/** The subject of an offer's saves, see `savesOf`. */
export const offerSubject = (orderId: string) => `offer-${orderId}`

/** The server's description of the offer sheet. */
export type OfferDescription = NonNullable<OrderOfferEditModalQuery['orderOfferEditModal']>
export type OfferDetail = NonNullable<
  NonNullable<OfferDescription['detailsBlocks']>[number]['details']
>[number]
export type OfferAction = NonNullable<OfferDescription['actions']>[number]
export type OfferAnswer = NonNullable<SetOrderOfferMutation['setOrderOffer']>

/** What the sheet gives to its summary and to its form. */
export interface OfferContentProps {
  orderOfferEditForm: OfferDescription
  orderId: string
  prepId: string
  /** Where the sheet was opened, as the link names it: "ORDER". */
  source: OrderOfferEditModalSourceEnum
  /** The next sheet goes on with it, where something else than the specialist has closed this one. */
  draft: RefObject<OfferDraft | undefined>
  /** Something was typed or chosen. */
  onEdit(): void
  /** Lets the sheet slide away, and then calls what it is given. */
  onClose(afterClosing?: () => void): void
}
