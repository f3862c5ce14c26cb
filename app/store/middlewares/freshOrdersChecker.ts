import {afterReducers} from '@vandro/ke-common/store/afterReducers'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {getDefaultStore} from 'jotai'
import {getIsZelkoStandardActive} from '~/entities/interface-data'
import {firstPageLoadTsAtom, isBoardFocusedAtom, throttledCheckNewOrders} from '~/entities/ke-orders-entity'
import {profileAtom} from '~/entities/ke-profile-entity'

/** While the specialist is elsewhere in the app, any action is an occasion to count fresh orders for the badge. */
export const freshOrdersChecker = afterReducers(async (_action, {getState}) => {
  const atoms = getDefaultStore()
  if (!atoms.get(firstPageLoadTsAtom) || atoms.get(isBoardFocusedAtom) || !atoms.get(profileAtom)) return
  if (!(await AuthTokenService.getAccessToken())) return
  throttledCheckNewOrders({isZelkoStandardActive: getIsZelkoStandardActive(getState())})
})
