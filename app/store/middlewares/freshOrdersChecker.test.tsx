/*
 * Checks when an action leads to a count of fresh orders. The set-up meets all the conditions, and
 * each row after the first breaks one of them, so a badge of 0 comes from that condition alone.
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {removeTokens, setToken} from '@vandro/network/session/AuthTokenService'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {setInterfaceData} from '~/entities/interface-data'
import {
  firstPageLoadTsAtom,
  freshOrdersCountAtom,
  isBoardFocusedAtom,
  OrdersService,
  setOrdersBoardAtom,
} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {type ProfileRecord, profileAtom} from '~/entities/ke-profile-entity'
import {configureAppStore} from '../configureAppStore'

/**
 * The middleware reads its atoms from this same default store, so values set here reach it.
 */
const atoms = getDefaultStore()

test.each<[string, () => unknown, number]>([
  ['is elsewhere in the app', noop, 3],
  ['looks at the board', () => atoms.set(isBoardFocusedAtom, true), 0],
  ['has no first page yet', () => atoms.set(firstPageLoadTsAtom, 0), 0],
  ['has no profile', () => atoms.set(profileAtom, undefined), 0],
  ['has no session', removeTokens, 0],
])('a minute later, an action of a standard-tariff specialist who %s', async (_, arrange, badge) => {
  jest.useFakeTimers()
  jest.spyOn(OrdersService, 'getOrderCount').mockResolvedValue(3)
  const store = await configureAppStore()
  forgetAccount()
  await setToken('token')
  atoms.set(profileAtom, {id: '1'} as ProfileRecord)
  atoms.set(setOrdersBoardAtom, fakePage([]))
  // Awaited because removing the tokens may take a promise, while the other rows finish at once.
  await arrange()

  jest.advanceTimersByTime(60_001)
  // This action sets the tariff and is itself the occasion for the check, which reads the state
  // after the reducers.
  store.dispatch(setInterfaceData({isZelkoStandardActive: true}))
  // Moves no time, but lets the token read and the mocked count settle.
  await jest.advanceTimersByTimeAsync(0)
  expect(atoms.get(freshOrdersCountAtom)).toBe(badge)
})
