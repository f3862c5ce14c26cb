import {
  BOARD_SCREEN_ID,
  errorStateAtom,
  MESSENGERS_SCREEN_ID,
  setErrorState,
} from '@vandro/ke-common/loading/errorState'
import {getDefaultStore} from 'jotai'
import {appStateHand} from '~/platform/appState/index.web'
import {tryAgainAtReturn} from './tryAgainAtReturn'

const failed = () =>
  Object.values(getDefaultStore().get(errorStateAtom)).flatMap(error => error?.screenId ?? [])

test('the board tells of no lost connection once that is back, and the chats wait for their socket', async () => {
  jest.useFakeTimers()
  const isOnline = jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  tryAgainAtReturn()
  await jest.advanceTimersByTimeAsync(0)
  setErrorState('network', BOARD_SCREEN_ID)
  setErrorState('network', MESSENGERS_SCREEN_ID)

  async function leaveAndReturn() {
    appStateHand.state('background')
    appStateHand.state('active')
    await jest.advanceTimersByTimeAsync(0)
  }
  await leaveAndReturn()
  expect(failed()).toEqual([BOARD_SCREEN_ID, MESSENGERS_SCREEN_ID])

  isOnline.mockReturnValue(true)
  window.dispatchEvent(new Event('online'))
  await jest.advanceTimersByTimeAsync(0)
  expect(failed()).toEqual([MESSENGERS_SCREEN_ID])

  setErrorState('default', BOARD_SCREEN_ID)
  await leaveAndReturn()
  expect(failed()).toEqual([MESSENGERS_SCREEN_ID])
})
