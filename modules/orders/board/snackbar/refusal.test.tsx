import {act, fireEvent, screen} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {hiddenOrderIdListAtom} from '~/entities/ke-orders-entity'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import type {OnRefuse, RefusePayload} from '../../snippet/refusal/RefusePayload'
import {SnippetRefuseSnackbar} from './SnippetRefuseSnackbar'
import {useOrderRefusal} from './useOrderRefusal'
import {useSnackbar} from './useSnackbar'

// In tests an animation ends at once, and a link of the gesture library hears no click. Here both have to work.
jest.mock('react-native-web/dist/vendor/react-native/Animated/AnimatedMock', () =>
  jest.requireActual('react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation'),
)
jest.mock('react-native-gesture-handler', () => ({
  ...jest.requireActual('react-native-gesture-handler'),
  TouchableOpacity: require('react-native').TouchableOpacity,
}))

let onOrderRefuse: OnRefuse

function Board() {
  const snackbar = useSnackbar()
  onOrderRefuse = useOrderRefusal(snackbar)
  return <SnippetRefuseSnackbar {...snackbar} forwardSnackbarRef={snackbar.snackbarRef} />
}

function refuse(orderId: string, fields?: Partial<RefusePayload>) {
  const row = {logRefuseConfirm: jest.fn(), undoRefuse: jest.fn()}
  let onFailed: ReturnType<OnRefuse>
  act(() => {
    onFailed = onOrderRefuse({orderId, ...row, ...fields})
  })
  return {...row, fail: () => act(() => onFailed?.())}
}

/** In steps, so that the snackbar is drawn between them. */
function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += 100) act(() => jest.advanceTimersByTime(100))
}

const hiddenIds = () => getDefaultStore().get(hiddenOrderIdListAtom)
const snackbarText = () => screen.queryByTestId('snippet_refuse_snackbar')?.textContent
const undo = () => fireEvent.click(screen.getByText('Отменить'))

beforeEach(() => {
  jest.useFakeTimers()
  forgetAccount()
  renderInKit(<Board />)
})

test('a hidden order is removed and confirmed when the countdown ends', () => {
  const row = refuse('1')
  wait(4900)
  expect(snackbarText()).toBe('1Заказ скрытОтменить')
  expect(hiddenIds()).toEqual([])

  wait(500)
  expect(snackbarText()).toBeUndefined()
  expect(hiddenIds()).toEqual(['1'])
  expect(row.logRefuseConfirm.mock.calls).toEqual([[]])
})

test.each([
  [undefined, 'Вы отказались от предложения клиента. Переместили заказ в архив'],
  ['Спасибо, учтём', 'Спасибо, учтём'],
])('a refusal with reasons is confirmed at once and offers no undo (%p)', (snackbarMessage, text) => {
  const row = refuse('1', {isRefuseWithChoices: true, snackbarMessage})
  expect(snackbarText()).toBe(text)
  expect(row.logRefuseConfirm).toHaveBeenCalledWith(true)

  wait(5400)
  expect(snackbarText()).toBeUndefined()
  expect(hiddenIds()).toEqual(['1'])
  expect(row.logRefuseConfirm).toHaveBeenCalledTimes(1)
})

test('a second refusal takes the snackbar over, and its undo leaves the first one alone', () => {
  const first = refuse('1')
  wait(2000)
  const second = refuse('2')
  expect(snackbarText()).toBe('5Заказ скрытОтменить')

  undo()
  wait(6000)
  expect(hiddenIds()).toEqual(['1'])
  expect(first.undoRefuse).not.toHaveBeenCalled()
  expect(second.undoRefuse).toHaveBeenCalledTimes(1)
  expect(second.logRefuseConfirm).not.toHaveBeenCalled()
})

test('a double tap undoes once', () => {
  const row = refuse('1')
  wait(1000)
  undo()
  undo()
  expect(row.undoRefuse).toHaveBeenCalledTimes(1)
})

test('a refusal while the last snackbar is leaving keeps its own', () => {
  refuse('1')
  undo()
  const second = refuse('2')
  wait(1000)

  undo()
  expect(second.undoRefuse).toHaveBeenCalledTimes(1)
})

test('a failed refusal removes nothing, and takes away only its own snackbar', () => {
  const [first, second] = [refuse('1'), refuse('2')]
  first.fail()
  wait(1000)
  expect(snackbarText()).toContain('Заказ скрыт')

  second.fail()
  wait(400)
  expect(snackbarText()).toBeUndefined()
  wait(5000)
  expect(hiddenIds()).toEqual([])
  expect(first.logRefuseConfirm).not.toHaveBeenCalled()
})

test("a refusal just before log-out hides nothing on the next specialist's board", () => {
  refuse('1')
  forgetAccount()
  wait(5000)
  expect(hiddenIds()).toEqual([])
})
