/*
 * Checks both ways in which a screen shows a failure: `ErrorHandler`, fed from the shared error
 * state, and `ErrorBoundary`, fed by a component that throws while drawing. The tests press
 * buttons by their Russian text and compare the text of the whole page. Fake timers drive the
 * countdown and the waiting, so no test waits in real time.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {setupAnalyticServices} from '@vandro/analytics/events/analyticsServices'
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {
  BOARD_SCREEN_ID,
  type ErrorType,
  MAP_SCREEN_ID,
  setErrorState,
} from '@vandro/ke-common/loading/errorState'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {createManageablePromise, noop} from '@vandro/utils'
import {Text} from 'react-native'
import {updates} from '~/platform/updates'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ErrorBoundary, ErrorHandler} from '.'

const RETRY = 'Попробовать еще раз'
const SUPPORT = 'Написать в поддержку'

const shown = () => document.body.textContent
const press = (text: string) => fireEvent.click(screen.getByText(text))
/**
 * The async form also lets promises settle between the timers, and `act` lets React draw what
 * follows from them.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

describe('ErrorHandler', () => {
  const fail = (type: ErrorType) => act(() => setErrorState(type, BOARD_SCREEN_ID))
  const draw = (onRetryPress?: () => void) =>
    renderInKit(
      <ErrorHandler screenId={BOARD_SCREEN_ID} onRetryPress={onRetryPress}>
        <Text>Заказы</Text>
      </ErrorHandler>,
    )

  test('the first retry is free, and after a failed one the button counts ten seconds down', async () => {
    const onRetryPress = jest.fn()
    draw(onRetryPress)
    fail('default')
    expect(shown()).not.toContain(SUPPORT)
    press(RETRY)
    expect(shown()).toBe('Заказы')

    fail('default')
    // Pressed while locked, which must do nothing. After 9 of the 10 seconds the text says 1, and
    // the button is still locked, so the callback has run only once, from the first retry.
    press('Попробовать через 10 с')
    await pass(9000)
    press('Попробовать через 1 с')
    expect(onRetryPress).toHaveBeenCalledTimes(1)
    await pass(1000)
    press(RETRY)
    expect(onRetryPress).toHaveBeenCalledTimes(2)
  })

  test('a retry after a lost connection only brings the content back, and locks nothing', () => {
    const onRetryPress = jest.fn()
    draw(onRetryPress)
    fail('network')
    expect(shown()).toContain('Кажется, нет интернета')
    press(RETRY)
    expect(shown()).toBe('Заказы')
    expect(onRetryPress).not.toHaveBeenCalled()
    // The retry before wasn't counted, so this failure, of another type, finds the button free.
    fail('default')
    expect(shown()).toContain(RETRY)
  })

  test("neither another screen's error nor one from before the screen was left is shown", () => {
    const {unmount} = draw()
    fail('default')
    // Leaving clears the board's error. The map's error is set afterwards and stays, but belongs
    // to another screen.
    unmount()
    setErrorState('default', MAP_SCREEN_ID)
    draw()
    expect(shown()).toBe('Заказы')
  })
})

/**
 * One object for all throws, so that the log can be compared with it.
 */
const error = new Error('broken')
function Broken(): never {
  throw error
}

describe('ErrorBoundary', () => {
  const watchLog = () => jest.spyOn(logger, 'error').mockImplementation(noop)
  // React prints what a boundary has caught.
  beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(noop))

  test("logs with the screen's own words, and draws the screen's own fallback", () => {
    const log = watchLog()
    renderInKit(
      <ErrorBoundary
        domains={[DomainEnum.KE_CORE]}
        errorMessage="Board"
        errorData={{id: 1}}
        fallbackRender={() => <Text>Ой</Text>}
      >
        <Broken />
      </ErrorBoundary>,
    )
    expect(shown()).toBe('Ой')
    const errorInfo = {componentStack: expect.stringContaining('ErrorBoundary')}
    expect(log.mock.calls).toMatchObject([
      [{msgData: {errorInfo, errorData: {id: 1}}, error, tags: [DomainEnum.KE_CORE]}, 'Board'],
    ])
  })

  test('the restart waits for the events to leave, however that ends, and a failed one keeps the fallback', async () => {
    const log = watchLog()
    const interacted = jest.spyOn(CommonAnalytics, 'Interacted').mockImplementation(noop)
    const reload = jest.spyOn(updates, 'reload').mockRejectedValue(new Error('no reload'))
    // Settled by hand below, to hold the sending of events open.
    const flush = createManageablePromise<void>()
    // `Object()` returns `any`, so a single method passes for a whole service.
    setupAnalyticServices({CLICKHOUSE: Object({sendEvents: () => flush.promise})})
    renderInKit(
      <ErrorBoundary domains={[]} navigateToSupport={noop}>
        <Broken />
      </ErrorBoundary>,
    )

    press(RETRY)
    await pass(1000)
    expect(interacted).toHaveBeenCalledWith({
      widget_name: 'default_error_fallback_restart_app',
      screen_name: 'unknown',
    })
    // A second has gone by and the events are still on their way, so the restart has to wait.
    expect(reload).not.toHaveBeenCalled()

    flush.rej(new Error('offline'))
    await pass(0)
    // This record is written only where `reload` fails. So the restart went on after the events
    // had failed, and reached the mock that rejects.
    expect(log.mock.lastCall?.[1]).toBe('CodePush. reloadAsync at DefaultErrorFallbackAnimation')
    // The page's text joins the two buttons without a space. The support button is there because
    // `navigateToSupport` was passed.
    expect(shown()).toContain(RETRY + SUPPORT)
  })
})
