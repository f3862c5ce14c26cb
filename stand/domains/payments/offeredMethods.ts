/*
 * Builds the list of ways to pay from an account's saved methods and four fixed ones. An entry
 * pairs the record that the app is shown with the road that `createPayment` follows. The list is
 * put together anew on each call, so a method added or removed in the store counts from the next
 * call on.
 */
import type {PaymentMethodRecord} from '~/entities/payment/paymentRecords'
import type {Caller} from '../../contract'
import {siteOf} from '../../siteOf'
import type {World} from '../../world'
import {createSavedMethods, type SavedCard, type SavedSbp} from './createSavedMethods'

/** What "createPayment" does with a method. */
type Road = 'atOnce' | 'pageInApp' | 'pageOutside' | 'alert' | 'declined' | 'none'

export interface OfferedMethod {
  record: PaymentMethodRecord
  road: Road
}

export const DECLINED = {
  id: 402,
  title: 'Declined',
  detail: 'Срок действия карты истёк. Выберите другую.',
}

const CARD_ICONS = {VISA: 'visa', MasterCard: 'masterCard', MIR: 'mir'}

/**
 * `payInfo` is what `createPayment` searches by, so it must differ within a list. The prefixes
 * keep card ids and autopayment ids apart, while a fixed method uses its own type.
 */
const common = (type: string, payInfo: string, icon: string, site: string) => ({
  type,
  payInfo,
  currencyCode: 'RUB',
  iconUrl: `${site}/uikit/icons/24/${icon}.png`,
})

/**
 * Card 503 becomes "card-503", shown as "MasterCard *0815". Only these records have `cardTyp`,
 * which `getPaymentVariants` selects by.
 */
export const cardRecord = ({cardId, cardType, bankCard}: SavedCard, site: string) => ({
  ...common('savedCard', `card-${cardId}`, CARD_ICONS[cardType], site),
  displayName: `${cardType} ${bankCard}`,
  cardTyp: cardType,
  cardId,
})

export const sbpRecord = ({savedPaymentId, displayName}: SavedSbp, site: string) => ({
  ...common('sbp', `sbp-${savedPaymentId}`, 'sbp', site),
  displayName,
  savedPaymentId,
})

/** All that an account may pay by, the balance first. */
export function offeredMethods(world: World, caller: Caller): OfferedMethod[] {
  const site = siteOf(caller)
  const {cards, sbp} = world.use(createSavedMethods).of(caller.account.id)
  const plain = (type: string, displayName: string, icon: string, road: Road) => ({
    record: {...common(type, type, icon, site), displayName},
    road,
  })
  // The order matters: `getPaymentMethods` takes the first method that isn't declined as the main
  // one.
  return [
    plain('fromBalance', 'С баланса', 'walletSolid', 'none'),
    ...cards.map(
      (card): OfferedMethod => ({
        record: cardRecord(card, site),
        road: card.isExpired ? 'declined' : 'atOnce',
      }),
    ),
    ...sbp.map((account): OfferedMethod => ({record: sbpRecord(account, site), road: 'pageOutside'})),
    plain('newCardCanSave', 'Новая карта', 'cardSolid', 'pageInApp'),
    plain('sbpCanSave', 'СБП', 'sbp', 'pageOutside'),
    plain('cash', 'Наличными в терминале', 'bankNoteSolid', 'alert'),
  ]
}
