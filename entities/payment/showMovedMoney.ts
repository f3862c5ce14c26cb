import {loadAnew} from '@vandro/ke-common/loading/queryCache'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {fetchInterfaceData} from '~/entities/interface-data'
import {loadProfile} from '~/entities/ke-profile-entity'
import {askAnew} from '~/platform/http/underWay'
import {BALANCE_PAGE} from './balance/balanceQueries'
import {noteMovedMoney} from './offerReloads'

/** What shows money or what is still to be paid, beside the profile. */
const QUERIES_ABOUT_MONEY = [
  BALANCE_PAGE,
  'BalanceTransactionsPreview',
  'SavedPaymentMethods',
  'KeProfileStatsTml',
  'KeProfileStatsTmlSummary',
]

/**
 * To be called whenever money has moved, so that every open screen agrees with the marketplace. A silent call, after
 * which it may not have, tells nobody of a failure.
 */
export async function showMovedMoney(isSilent = false) {
  askAnew()
  noteMovedMoney()
  for (const name of QUERIES_ABOUT_MONEY) void loadAnew({queryKey: [name]})
  const {dispatch} = await getAppStore()
  // It may have bought a tariff, by which the board and its clocks go.
  void dispatch(fetchInterfaceData())
  await dispatch(loadProfile({withScreen: false, isSilent}))
}
