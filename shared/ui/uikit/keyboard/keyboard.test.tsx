/*
 * Moves a pretended keyboard and checks what follows it: the wrapper's padding or height limit,
 * and the callbacks of `useKeyboard`. Time is faked, so a test moves the keyboard, lets the
 * animation run out, and only then reads the style.
 */
import {act, screen} from '@testing-library/react'
import {memo} from 'react'
import {View} from 'react-native'
import {keyboardHand} from '~/platform/keyboard/index.web'
import {layOut} from '../testing/layOut'
import {renderInKit} from '../testing/renderInKit'
import {KeyboardWrapper} from './KeyboardWrapper'
import {useKeyboard} from './useKeyboard'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

async function moveKeyboard(height: number) {
  keyboardHand.keyboard(height)
  // An animation still under way would leave a value between the old height and the new one.
  await act(() => jest.advanceTimersByTimeAsync(1000))
}

function mountWrapper(behavior: 'height' | 'padding') {
  renderInKit(
    <KeyboardWrapper behavior={behavior} keyboardVerticalOffset={24}>
      <View testID="form" />
    </KeyboardWrapper>,
  )
  // The wrapper has no test ID of its own, so it is found as the parent of its child.
  return screen.getByTestId('form').parentElement ?? document.body
}

test('the padding takes the offset only while the keyboard is shown', async () => {
  const wrapper = mountWrapper('padding')
  await moveKeyboard(300)
  // 300 of keyboard and 24 of offset. Hiding animates to a plain 0, without the offset.
  expect(wrapper.style.paddingBottom).toBe('324px')
  await moveKeyboard(0)
  expect(wrapper.style.paddingBottom).toBe('0px')
})

test('a shrunk wrapper does not take its new height for its full one', async () => {
  const wrapper = mountWrapper('height')
  layOut(wrapper, {width: 400, height: 800})
  await moveKeyboard(300)
  // This is the wrapper's own shrunk height, 800 - 324 = 476. It must be ignored while the
  // keyboard is up: the next limit is 800 - 344 = 456, where starting from 476 would give 132.
  layOut(wrapper, {width: 400, height: 476})
  await moveKeyboard(320)
  expect(wrapper.style.maxHeight).toBe('456px')
  await moveKeyboard(0)
  expect(wrapper.style.maxHeight).toBe('100%')
})

const Listener = memo(({onShow}: {onShow: () => void}) => {
  useKeyboard({onShowCallback: onShow})
  return null
})

test('a memoised component hears of the keyboard through its newest callback', async () => {
  const heard: string[] = []
  const {rerender} = renderInKit(<Listener onShow={() => heard.push('first')} />)
  rerender(<Listener onShow={() => heard.push('newest')} />)
  await moveKeyboard(300)
  await moveKeyboard(0)
  // The callback of the first drawing must stay silent, though the subscription was made then.
  // Hiding adds nothing, as only `onShow` is passed.
  expect(heard).toEqual(['newest'])
})
