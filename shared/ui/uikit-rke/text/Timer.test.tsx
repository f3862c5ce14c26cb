import {act, render} from '@testing-library/react'
import {Timer} from './Timer'

jest.useFakeTimers()

function pass(seconds: number) {
  for (let passed = 0; passed < seconds; passed++) act(() => jest.advanceTimersByTime(1000))
}

test('starts one second down and reports the end once', () => {
  const onFinished = jest.fn()
  const {container} = render(<Timer seconds={62} onFinished={onFinished} />)
  expect(container.textContent).toBe('01:01')
  pass(60)
  expect([container.textContent, onFinished.mock.calls.length]).toEqual(['00:01', 0])
  pass(3)
  expect([container.textContent, onFinished.mock.calls.length]).toEqual(['00:00', 1])
})

test('a timer that is gone reports nothing', () => {
  const onFinished = jest.fn()
  render(<Timer seconds={2} onFinished={onFinished} />).unmount()
  pass(3)
  expect(onFinished).not.toHaveBeenCalled()
})
