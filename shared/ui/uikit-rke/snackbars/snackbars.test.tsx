import {act, fireEvent, screen} from '@testing-library/react'
import {createRef} from 'react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import type {ShowHideHandle} from '../animations/ShowHideOnTimeout'
import {
  CountdownSnackbar,
  type CountdownSnackbarHandle,
  type CountdownSnackbarProps,
} from './CountdownSnackbar'
import {TimeoutSnackbar} from './TimeoutSnackbar'

// Under a test the toolkit would end every animation at once.
jest.mock('react-native-web/dist/vendor/react-native/Animated/AnimatedMock', () =>
  jest.requireActual('react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation'),
)
// The link's own touchable listens to pointer events, which jsdom lacks.
jest.mock('react-native-gesture-handler', () => ({
  TouchableOpacity: require('react-native').TouchableOpacity,
}))
jest.useFakeTimers()

function pass(time: number) {
  for (let passed = 0; passed < time; passed += 50) act(() => jest.advanceTimersByTime(50))
}

function mount(props: CountdownSnackbarProps) {
  const events: string[] = []
  const ref = createRef<CountdownSnackbarHandle>()
  const {container, unmount} = renderInKit(
    <CountdownSnackbar
      {...props}
      ref={ref}
      onStop={() => events.push('stop')}
      onActionPress={() => events.push('action')}
      onHideAnimationEnd={() => events.push('hidden')}
    />,
  )
  return {events, unmount, shown: () => container.textContent, start: () => act(() => ref.current?.start())}
}

test('counts down, stops at zero and then fades', () => {
  const {events, shown} = mount({displayTimeSec: 3})
  expect(shown()).toBe('3')
  pass(2950)
  expect([shown(), events]).toEqual(['1', []])
  pass(100)
  expect([shown(), events]).toEqual(['', ['stop']])
  pass(250)
  expect(events).toEqual(['stop', 'hidden'])
})

test('a new start counts from the full time, one second at a time', () => {
  const {shown, start} = mount({})
  pass(2500)
  start()
  pass(1950)
  expect(shown()).toBe('4')
})

test('the link stops it first and acts once; a start during the fade ends the fade at once', () => {
  const {events, start} = mount({actionTitle: 'Вернуть'})
  pass(500)
  fireEvent.click(screen.getByText('Вернуть'))
  pass(50)
  fireEvent.click(screen.getByText('Вернуть'))
  pass(50)
  expect(events).toEqual(['stop', 'action'])
  start()
  expect(events).toEqual(['stop', 'action', 'hidden'])
})

test('one that waits for its start does nothing but report a stop when it goes', () => {
  const {events, shown, unmount} = mount({isBackgroundWorking: true})
  pass(6000)
  expect([shown(), events]).toEqual(['', []])
  unmount()
  expect(events).toEqual(['stop'])
})

test('a second showing replaces the time of the first', () => {
  const ref = createRef<ShowHideHandle>()
  const onHidden = jest.fn()
  renderInKit(<TimeoutSnackbar ref={ref} title="Скопировано" onHideAnimationEnd={onHidden} />)
  act(() => ref.current?.show())
  pass(4000)
  act(() => ref.current?.show(2000))
  pass(2100)
  expect(onHidden).not.toHaveBeenCalled()
  pass(200)
  expect(onHidden).toHaveBeenCalledTimes(1)
})
