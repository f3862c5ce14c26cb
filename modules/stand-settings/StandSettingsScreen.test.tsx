/*
 * Drives the whole stand settings screen through its visible texts and checks what it dispatches,
 * alerts and stores. The open helper renders the screen in its providers and waits until the
 * locker has gone before a test presses anything. Its store keeps only the latest action, which is
 * what the tests compare with the expected one.
 */
import {PortalProvider} from '@gorhom/portal'
import {configureStore, type UnknownAction} from '@reduxjs/toolkit'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {loadUISettings} from '@vandro/ke-common/storage/uiSettings'
import {resetStandsConfigs, saveStandsConfig} from '@vandro/ke-common/store/standsActions'
import {Provider} from 'react-redux'
import {alert} from '~/platform/alert'
import {os} from '~/platform/os'
import {ScreenProvider} from '~/platform/screen'
import {updates} from '~/platform/updates'
import {UIKitProvider} from '~/shared/ui/uikit'
import {StandSettingsScreen} from './StandSettingsScreen'

/**
 * Defined once at the top, so its identity survives a rerender and the token isn't fetched again.
 */
const getDeviceToken = async () => 'push-token'
const press = (text: string) => fireEvent.click(screen.getByText(text))
/**
 * Looked up anew on each call, so a test reads the field as it is after its last press.
 */
const field = () => screen.getByLabelText<HTMLTextAreaElement>('JSON')
const type = (value: string) => fireEvent.change(field(), {target: {value}})

async function open(firstParams = {}) {
  // The reducer returns the action itself as the next state. Before the screen dispatches
  // anything, the state is therefore Redux's own init action and not undefined.
  const store = configureStore({reducer: (_last: UnknownAction | undefined, action: UnknownAction) => action})
  const screenWith = (params: object) => (
    <Provider store={store}>
      <ScreenProvider>
        <UIKitProvider>
          <PortalProvider>
            <StandSettingsScreen
              route={{params}}
              navigation={{goBack() {}}}
              getDeviceToken={getDeviceToken}
            />
          </PortalProvider>
        </UIKitProvider>
      </ScreenProvider>
    </Provider>
  )
  const {rerender} = render(screenWith(firstParams))
  // Checks both ends of the lock: present on the first drawing, then gone. The lock lasts 330 ms,
  // well within the default second that waitFor allows.
  expect(screen.queryByTestId('screen_locker')).not.toBeNull()
  await waitFor(() => expect(screen.queryByTestId('screen_locker')).toBeNull())
  return {
    /** The last one that the screen has dispatched. */
    lastAction: store.getState,
    /** A link leads to the screen that is open already. */
    followLink: (params: object) => rerender(screenWith(params)),
  }
}

beforeEach(() => {
  // Also puts back the replaced os name, so the platform chosen in one test doesn't reach the
  // next.
  jest.restoreAllMocks()
  localStorage.clear()
  // The addresses the tests save are on this host, while stranger.example isn't listed and serves
  // as the refused one.
  process.env.EXPO_PUBLIC_STAND_HOSTS = 'a.example'
})

test.each([
  ['{"GATE_ENDPOINT": "https://a.example"}', {GATE_ENDPOINT: 'https://a.example'}],
  [
    'kedesk-react-app://stand_settings?MKE_API_V2=https%3A%2F%2Fa.example%2Fv2&LOG_API=&other=1',
    {MKE_API_V2: 'https://a.example/v2', LOG_API: ''},
  ],
])('%s is saved', async (text, config) => {
  const {lastAction} = await open()
  type(text)
  press('Сохранить')

  expect(lastAction()).toEqual(saveStandsConfig(config))
})

test('one address can be changed beside the build’s own ones', async () => {
  // Set before the screen opens, because the field is expected to start with addresses built from
  // it.
  process.env.EXPO_PUBLIC_API_ORIGIN = 'https://build.example'
  const {lastAction} = await open()
  const config = {...JSON.parse(field().value), GATE_ENDPOINT: 'https://a.example'}
  type(JSON.stringify(config))
  press('Сохранить')
  // Restoring mocks doesn't touch process.env, so the variable is removed by hand, and before the
  // assertions, so that a failing one can't leave it behind for later tests.
  delete process.env.EXPO_PUBLIC_API_ORIGIN

  expect(config.MKE_API_V2).toContain('build.example')
  expect(lastAction()).toEqual(saveStandsConfig(config))
})

test('the build’s own addresses can be taken back, and a text that is no JSON is refused and put back', async () => {
  const show = jest.spyOn(alert, 'show').mockReturnValue()
  const {lastAction} = await open()
  press('Переключить на конфиг сборки')
  type('{broken')
  press('Сохранить')
  press('Сбросить')

  // The message names the error and then shows an example of the right format, of which only the
  // beginning is matched.
  expect(show.mock.lastCall?.[0].message).toMatch(/^Error: Invalid JSON\n Правильный формат: {"MKE_API_V2"/)
  expect(JSON.parse(field().value)).toMatchObject({GATE_ENDPOINT: 'http://localhost/warp/v2'})
  // The refused text has dispatched nothing after it.
  expect(lastAction()).toEqual(resetStandsConfigs())
  expect(screen.queryByText('Полученный конфиг')).toBeNull()
})

test('each link offers its configuration, and an address that would not be used is refused', async () => {
  const show = jest.spyOn(alert, 'show').mockReturnValue()
  const offered = {key: 'stand_settings', GATE_ENDPOINT: 'https://stranger.example'}
  const {lastAction, followLink} = await open(offered)

  expect(screen.getByText(/адрес не разрешён/).parentElement?.textContent).toContain('stranger.example')
  press('Применить конфиг')
  expect(show).toHaveBeenCalledWith({title: 'Ошибка', message: 'Адрес не разрешён: GATE_ENDPOINT'})
  // Compares only the type, as the state here may still be the init action.
  expect(lastAction()?.type).not.toBe(saveStandsConfig.type)
  press('Отмена')
  await waitFor(() => expect(screen.queryByText('Полученный конфиг')).toBeNull())

  // A copy with equal contents but a new identity stands for the same link followed again. It has
  // to be offered once more although the first offer was cancelled.
  followLink({...offered})
  expect(screen.queryByText('Полученный конфиг')).not.toBeNull()
})

test.each([
  ['android', 0],
  ['ios', 1],
] as const)('the highlight mode is stored on %s, with %i reloads', async (name, reloads) => {
  const reload = jest.spyOn(updates, 'reload').mockResolvedValue()
  await open()
  // Replaced after opening, so only the press sees the new platform and the first drawing is the
  // same in both rows.
  jest.replaceProperty(os, 'name', name)
  press('Включить подсветку UI-kit')

  // Waits for the switch to turn on before the stored value and the number of reloads are checked,
  // as the press takes effect asynchronously.
  await screen.findByRole('switch', {checked: true})
  expect(await loadUISettings()).toEqual({uikitHighlight: true})
  expect(reload).toHaveBeenCalledTimes(reloads)
})
