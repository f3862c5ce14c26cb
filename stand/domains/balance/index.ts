/*
 * Answers the app's questions about an account's money: the balance screen, past transactions,
 * refused commissions and saved ways to pay. It holds no state and works on the ledger,
 * commissions and saved methods that the world shares. The balance screen is merged from blocks,
 * to which this domain adds the orders with an unpaid commission.
 */
import {GraphQLError} from 'graphql'
import type {Caller, CreateDomain} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {Refusal} from '../../refusal'
import {siteOf} from '../../siteOf'
import {createSavedMethods} from '../payments/createSavedMethods'
import {cardRecord, sbpRecord} from '../payments/offeredMethods'
import {createMe} from '../profile/createMe'
import {createBalanceScreen} from './createBalanceScreen'
import {createCommissions} from './createCommissions'
import {DISCOUNT_PACKAGES} from './discountPackages'
import {GROUPS, isInGroup, type Page, pageOf} from './transactions'

type Whose = {prepId: string}

/**
 * The queries name a profile themselves, but only that of the session is served. The check throws
 * before anything is looked up.
 */
function ownId({prepId}: Whose, {account}: Caller) {
  if (prepId !== account.id) throw new GraphQLError('The profile is not that of the session')
  return account.id
}

export const domain: CreateDomain = world => {
  const ledger = world.use(createLedger)
  const commissions = world.use(createCommissions)
  const savedMethods = world.use(createSavedMethods)
  const screen = world.use(createBalanceScreen)

  world.use(createMe).addProfileFields({discountPackages: () => DISCOUNT_PACKAGES})

  screen.addBlocks(({account}) => {
    // Read again for each screen, so a commission that has just been paid no longer counts in
    // fullSum. With no orders the sum is 0.
    const orders = commissions.of(account.id).toPay
    return {ordersForPayment: {fullSum: orders.reduce((total, {sum}) => total + sum, 0), orders}}
  })

  return {
    mobile: {
      getBalanceScreen: (_data, caller) => screen.answer(caller),
      deleteSavedBankCard({cardId}, {account}) {
        if (!savedMethods.removeCard(account.id, Number(cardId)))
          throw new Refusal({id: 404, title: 'No such card'})
      },
    },
    query: {
      balanceTransactionTypesFilter: () => GROUPS,

      balanceTransactions(asked: Whose & Page & {filters?: {name: string; value: string}[]}, caller) {
        // A request without this filter gets the group that lets each entry through.
        const group = asked.filters?.find(({name}) => name === 'TRANSACTION_TYPE')?.value ?? 'ALL'
        const entries = ledger.entries(ownId(asked, caller)).filter(entry => isInGroup(entry, group))
        // The order must be turned round before the page is cut, or the pages would start from the
        // other end. reverse works in place, which is harmless to the ledger because filter has
        // made a new array.
        return pageOf(entries.reverse(), asked)
      },

      paymentRefusals: (asked: Whose & Page, caller) =>
        pageOf(commissions.of(ownId(asked, caller)).refused, asked),

      savedPaymentMethods(asked: Whose, caller) {
        // Below, the fields made for the app are spread last, so they win over saved fields of the
        // same name.
        const {cards, sbp} = savedMethods.of(ownId(asked, caller))
        return {
          savedBankCards: cards.map(card => ({...card, ...cardRecord(card, siteOf(caller))})),
          savedSBP: sbp.map(account => ({...account, ...sbpRecord(account, siteOf(caller))})),
        }
      },
    },
    mutation: {
      revokeSavedSBPPayment: ({savedPaymentId}: {savedPaymentId: string}, {account}) =>
        savedMethods.removeSbp(account.id, Number(savedPaymentId)),
    },
  }
}
