import {act, screen} from '@testing-library/react'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import * as actions from '@vandro/ke-common/store/appActions'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {dropFirstSnackbarMessage, showError, showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import {saveStandsConfig} from '@vandro/ke-common/store/standsActions'
import {logger} from '@vandro/ke-logger'
import {MILLISECONDS_IN_DAY, MILLISECONDS_IN_MINUTE} from '@vandro/utils'
import {setInterfaceData} from '~/entities/interface-data'
import {alert} from '~/platform/alert'
import {links} from '~/platform/links'
import {updates} from '~/platform/updates'
import {ToastController} from '~/shared/ui/uikit/components/Toast/ToastController'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {configureAppStore} from './configureAppStore'
import {updateAppStartDayTotalActiveTime} from './firstDay'

const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms)

beforeEach(() => {
  localStorage.clear()
  jest.useFakeTimers({now: new Date(2026, 4, 12, 10)})
})

afterEach(() => jest.restoreAllMocks())

test('bids, the review record and the first day outlive a restart and a log-out; nothing of the account does', async () => {
  const first = await configureAppStore()
  first.dispatch(actions.appStarted())
  await pass()
  first.dispatch(actions.reviewBannerShowed())
  first.dispatch(actions.sentBid({order_id: 1}))
  first.dispatch(actions.orderIsOpened('7', first.getState().appFirstStartDate))
  await JsonStorage.saveItem('PROFILE_KEY', {id: '1'})
  await pass(1000)

  const store = await configureAppStore()
  store.dispatch(actions.appStarted())
  store.dispatch(setInterfaceData({isZelkoStandardActive: true}))
  store.dispatch(setKeForm({type: 'refuse'}))
  store.dispatch(actions.logOutReact())
  await pass()

  expect(store.getState()).toMatchObject({
    bidsCount: 1,
    appReview: {type: 'INITIAL'},
    openedOrdersOnAppStartDay: ['7'],
    appFirstStartDate: new Date(2026, 4, 12, 10).toISOString(),
  })
  expect(store.getState().interfaceData.data).toEqual({})
  expect(store.getState().shutters.keForm).toEqual({})
  expect(localStorage.getItem('PROFILE_KEY')).toBeNull()
})

test("a log-out takes the last account's toast off the login", async () => {
  const store = await configureAppStore()
  renderInKit(<ToastController />)
  act(() => void showToast('Не удалось сохранить', {permanent: true}))
  act(() => void store.dispatch(actions.logOutReact()))
  await act(() => pass(1000))
  expect(screen.queryByText('Не удалось сохранить')).toBeNull()
})

test('the store is made although a stored value is broken and the question for maps fails', async () => {
  localStorage.setItem('BIDS_COUNT_KEY', '{broken')
  localStorage.setItem('reviewBannerKey', 'null')
  jest.spyOn(links, 'canOpen').mockRejectedValue(new Error('No activity'))

  expect((await configureAppStore()).getState()).toMatchObject({
    bidsCount: 0,
    appReview: {date: null},
    canOpenMapApplication: false,
  })
})

test('the first day counts at most six different orders, with their repeats', async () => {
  const store = await configureAppStore()
  const today = new Date().toISOString()
  store.dispatch(actions.orderIsOpened('no first start', ''))
  store.dispatch(actions.orderIsOpened('next day', new Date(Date.now() - MILLISECONDS_IN_DAY).toISOString()))
  for (const id of '11234567') store.dispatch(actions.orderIsOpened(id, today))

  expect(store.getState().openedOrdersOnAppStartDay.join('')).toBe('1123456')
})

test('a minute of the first day is counted once, however many ask, and the analytics sees the twentieth', async () => {
  const store = await configureAppStore()
  async function hideAfter(minutes: number) {
    await pass(minutes * MILLISECONDS_IN_MINUTE)
    store.dispatch(actions.appInactive())
    await pass()
    return updateAppStartDayTotalActiveTime(store)
  }

  store.dispatch(actions.appStarted())
  expect(await hideAfter(19)).toBe(19)
  expect(await hideAfter(0.5)).toBe(19.5)

  await pass(60 * MILLISECONDS_IN_MINUTE)
  store.dispatch(actions.appOpened())
  expect(await hideAfter(3)).toBe(22.5)
  expect(await hideAfter(1)).toBe(0)
  expect(await JsonStorage.getItem('APP_START_DAY_ACTIVE_TIME_KEY')).toBe(22.5)
})

test('an exception during a dispatch is logged with the action, and given back in place of being thrown', async () => {
  const logged = jest.spyOn(logger, 'error')
  const store = await configureAppStore()
  const failure = new Error('broken listener')
  store.subscribe(() => {
    throw failure
  })

  expect(store.dispatch(actions.sentBid({order_id: 1}))).toBe(failure)
  expect(logged.mock.calls[0]?.[1]).toContain('[ACTION_TYPE=SENT_BID] broken listener')

  store.dispatch({type: 'GOT_MESSENGERS', payload: {text: 'Мой адрес'}})
  expect(logged).toHaveBeenLastCalledWith(expect.anything(), expect.stringContaining('GOT_MESSENGERS'))
  expect(JSON.stringify(logged.mock.calls)).not.toContain('адрес')
})

test('snackbars wait in their order, and an error also offers the support chat', async () => {
  const store = await configureAppStore()
  store.dispatch(showSnackbar('Первое'))
  store.dispatch(showSnackbar('Второе', {timer: 3}))
  expect(store.getState().shutters.isRetryError).toBe(false)
  store.dispatch(showError({message: 'Ошибка'}))
  store.dispatch(dropFirstSnackbarMessage())

  expect(store.getState().UINotifications.snackbarMessageQueue).toMatchObject([
    {message: 'Второе', timer: 3},
    {message: 'Ошибка'},
  ])
  expect(store.getState().shutters.isRetryError).toBe(true)
})

test.each([
  {pressed: 'Ещё раз', failsAgainAfter: 3000, alerts: 1, offersSupport: true},
  {pressed: 'Ещё раз', failsAgainAfter: 6000, alerts: 2, offersSupport: false},
  {pressed: 'Отмена', failsAgainAfter: 1000, alerts: 2, offersSupport: false},
])(
  'a failure $failsAgainAfter ms after "$pressed"',
  async ({pressed, failsAgainAfter, alerts, offersSupport}) => {
    const show = jest.spyOn(alert, 'show').mockImplementation(() => {})
    const store = await configureAppStore()
    const onPressRetry = jest.fn()
    store.dispatch(showRetryAlert({error: new Error('No answer'), onPressRetry}))
    show.mock.calls[0]?.[0].buttons?.find(button => button.text === pressed)?.onPress?.()
    await pass(failsAgainAfter)
    store.dispatch(showRetryAlert({error: new Error('No answer'), onPressRetry}))

    expect(onPressRetry).toHaveBeenCalledTimes(pressed === 'Ещё раз' ? 1 : 0)
    expect(show).toHaveBeenCalledTimes(alerts)
    expect(store.getState().shutters.isRetryError).toBe(offersSupport)
  },
)

test.each([
  [{}, 'Кажется, нет интернета', 'Проверьте соединение и попробуйте ещё раз'],
  [{message: 'Шаблон не сохранён'}, 'Кажется, нет интернета', 'Шаблон не сохранён'],
])('a failure without a connection names it, beside %j', async (texts, title, message) => {
  const show = jest.spyOn(alert, 'show').mockImplementation(() => {})
  const store = await configureAppStore()
  store.dispatch(showRetryAlert({error: new Error('Network request failed'), onPressRetry() {}, ...texts}))
  expect(show.mock.calls[0]?.[0]).toMatchObject({title, message})
})

test('the address of a stranger is never stored as a stand', async () => {
  const reload = jest.spyOn(updates, 'reload').mockResolvedValue()
  const store = await configureAppStore()
  store.dispatch(saveStandsConfig({GATE_ENDPOINT: 'https://stranger.example/warp/v2/'}))
  await pass()

  expect(await JsonStorage.getItem('qrCodeConfig')).toEqual({})
  expect(reload).toHaveBeenCalled()
})
