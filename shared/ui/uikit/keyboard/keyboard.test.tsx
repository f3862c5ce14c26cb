import {act, screen} from '@testing-library/react'
import {View} from 'react-native'
import {keyboardHand} from '~/platform/keyboard/index.web'
import {layOut} from '../testing/layOut'
import {renderInKit} from '../testing/renderInKit'
import {KeyboardWrapper} from './KeyboardWrapper'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

async function moveKeyboard(height: number) {
  keyboardHand.keyboard(height)
  await act(() => jest.advanceTimersByTimeAsync(1000))
}

function mountWrapper(behavior: 'height' | 'padding') {
  renderInKit(
    <KeyboardWrapper behavior={behavior} keyboardVerticalOffset={24}>
      <View testID="form" />
    </KeyboardWrapper>,
  )
  return screen.getByTestId('form').parentElement ?? document.body
}

test('the padding takes the offset only while the keyboard is shown', async () => {
  const wrapper = mountWrapper('padding')
  await moveKeyboard(300)
  expect(wrapper.style.paddingBottom).toBe('324px')
  await moveKeyboard(0)
  expect(wrapper.style.paddingBottom).toBe('0px')
})

test('a shrunk wrapper does not take its new height for its full one', async () => {
  const wrapper = mountWrapper('height')
  layOut(wrapper, {width: 400, height: 800})
  await moveKeyboard(300)
  layOut(wrapper, {width: 400, height: 476})
  await moveKeyboard(320)
  expect(wrapper.style.maxHeight).toBe('456px')
  await moveKeyboard(0)
  expect(wrapper.style.maxHeight).toBe('100%')
})
