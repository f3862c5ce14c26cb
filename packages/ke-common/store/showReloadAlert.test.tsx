/*
 * Follows failed loads through the real retry alert, with only the platform's alert and the store
 * replaced.
 */
import {alert} from '~/platform/alert'
import {showReloadAlert} from './showReloadAlert'

/**
 * Stays 0 even after a retry, so the interval between retries never holds back the second alert.
 */
const getState = jest.fn().mockReturnValue({shutters: {lastRetryError: 0}})
const dispatch = jest
  .fn()
  .mockImplementation(action => action instanceof Function && action(dispatch, getState))
const fail = (reload: () => void) => dispatch(showReloadAlert(new Error('No answer'), reload))

test('"Ещё раз" repeats all loads that have failed until it is pressed, and the next failure asks anew', () => {
  const show = jest.spyOn(alert, 'show').mockReturnValue()
  const [profile, portfolio, later] = [jest.fn(), jest.fn(), jest.fn()]

  fail(profile)
  fail(portfolio)
  show.mock.lastCall?.[0].buttons?.at(-1)?.onPress?.()
  expect([profile, portfolio].map(({mock}) => mock.calls.length)).toEqual([1, 1])
  fail(later)
  // One alert shared by the first two failures, one for `later`.
  expect(show).toHaveBeenCalledTimes(2)
})
