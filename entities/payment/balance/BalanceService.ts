/*
 * Gathers the requests behind the balance screen: its contents, the removal of a saved card or SBP
 * payment, and the history of transactions. The SBP removal is a GraphQL mutation; the others go
 * to the mobile API.
 */
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {nothingIfRefused} from '@vandro/network/session/AuthenticationFetchError'
import type {HistoryCursor} from '../mobileMethods'
import {revokeSavedSBPPaymentDocument} from './revokeSbp.generated'

export const FIRST_HISTORY_PAGE: HistoryCursor = {minPTransId: 0, minMTransId: 0}

export const MUTATION_REVOKE_SAVED_SBP_PAYMENT = revokeSavedSBPPaymentDocument

export const BalanceService = {
  /** Nothing when the session was refused. */
  getBalanceScreen: () => apiV2RequestCreator('getBalanceScreen')({}).catch(nothingIfRefused),

  // A rejection reaches the caller as it is, since `nothingIfRefused` is not applied here.
  deleteCard: (cardId: string | number) => apiV2RequestCreator('deleteSavedBankCard')({cardId}),

  /** Null when the session was refused. */
  deleteSavedSBP: (savedPaymentId: number) =>
    fetchGQL(
      {query: MUTATION_REVOKE_SAVED_SBP_PAYMENT, variables: {savedPaymentId: String(savedPaymentId)}},
      {},
      {},
      true,
    ),

  // The cursor's two ids are spread beside the offset, so a call without arguments sends
  // `monthOffset`, `minPTransId` and `minMTransId`, all 0.
  getTransactionsHistory: (monthOffset = 0, cursor = FIRST_HISTORY_PAGE) =>
    apiV2RequestCreator('getTransactionsHistory')({monthOffset, ...cursor}),
}
