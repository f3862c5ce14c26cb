import {configureStore} from '@reduxjs/toolkit'
import {act, fireEvent, screen} from '@testing-library/react'
import {
  addSnackbarMessageToQueue,
  type SnackbarParams,
  UINotifications,
} from '@vandro/ke-common/store/snackbarQueue'
import {Provider} from 'react-redux'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {BottomMessagePresenter} from './BottomMessagePresenter'

// The link's own touchable listens to pointer events, which jsdom lacks.
jest.mock('react-native-gesture-handler', () => ({
  TouchableOpacity: require('react-native').TouchableOpacity,
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function present(messages: Record<string, SnackbarParams>) {
  const store = configureStore({
    reducer: {UINotifications},
    middleware: defaults => defaults({serializableCheck: false}),
  })
  renderInKit(
    <Provider store={store}>
      <BottomMessagePresenter />
    </Provider>,
  )
  act(() => {
    for (const [text, params] of Object.entries(messages))
      store.dispatch(addSnackbarMessageToQueue(text, params))
  })
}

/** In steps, so that what one timer has drawn can start the next. */
function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= 100) act(() => jest.advanceTimersByTime(100))
}

const shown = () => document.body.textContent

test('messages are shown in their order, each for its own time', () => {
  present({Первое: {}, Второе: {timer: 2, hideTimer: true}, Третье: {timer: 1}})
  expect(shown()).toBe('5Первое')
  pass(4500)
  expect(shown()).toBe('1Первое')
  pass(1300)
  expect(shown()).toBe('Второе')
  pass(1900)
  expect(shown()).toBe('1Третье')
  pass(1500)
  expect(shown()).toBe('')
})

test('the action is carried out at once, and the next message follows', () => {
  const onActionPress = jest.fn()
  present({'Альбом удалён': {actionText: 'Вернуть', onActionPress}, Следующее: {}})

  fireEvent.click(screen.getByText('Вернуть'))
  expect(onActionPress).toHaveBeenCalledTimes(1)
  pass(500)
  expect(shown()).toBe('5Следующее')
})
