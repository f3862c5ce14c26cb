import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {loadProfile} from '~/entities/ke-profile-entity'
import {askAnew} from '~/platform/http/underWay'

/** What shows money, beside the profile. */
const QUERIES_ABOUT_MONEY = ['BalanceTransactionsPreview', 'SavedPaymentMethods']

/**
 * To be called whenever money has moved, so that every open screen agrees with the marketplace. A silent call, after
 * which it may not have, tells nobody of a failure.
 */
export async function showMovedMoney(isSilent = false) {
  askAnew()
  for (const name of QUERIES_ABOUT_MONEY) void queryCache.invalidateQueries({queryKey: [name]})
  const {dispatch} = await getAppStore()
  await dispatch(loadProfile({withScreen: false, isSilent}))
}
