/*
 * Mounts an input, and the two controls built on it, in a DOM and checks what a user would notice:
 * which texts and icons are seen, where the focus goes, and in what order the callbacks come.
 * Several handlers return or record a value at the moment they are called, so the tests can check
 * what had already happened by then and not only the final state.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {keyboard} from '~/platform/keyboard'
import {renderInKit} from '../../testing/renderInKit'
import {DoubleInput} from '../DoubleInput/DoubleInput'
import {InputForm} from '../InputForm/InputForm'
import {Input} from './Input'

/**
 * This is the test id that a one-line field takes when the caller gives none. Fake and multi-line
 * fields have no such default, so this helper doesn't find them.
 */
const field = () => screen.getByTestId<HTMLInputElement>('single_input_text')
/**
 * `act` flushes the updates that the focus sets off, so that the next assertion sees the focused
 * look.
 */
const focus = () => act(() => field().focus())
const isFocused = () => document.activeElement === field()

test.each([
  [false, ''],
  [true, 'Имя'],
])('keepPlaceholderOnFocus %s leaves "%s" in the focused field', (keep, placeholder) => {
  renderInKit(<Input value="" placeholder="Имя" keepPlaceholderOnFocus={keep} />)
  expect(field().placeholder).toBe('Имя')
  focus()
  expect(field().placeholder).toBe(placeholder)
})

// The unit and the placeholder start at the same place, so only an empty value with a placeholder
// hides the unit. The last row has a value and still shows none, as a fake field isn't given the
// unit.
test.each([
  [{value: '', placeholder: 'Цена'}, false],
  [{value: '5', placeholder: 'Цена'}, true],
  [{value: ''}, true],
  [{value: '5', fake: true}, false],
])('with %j the unit is shown: %s', (props, isShown) => {
  renderInKit(<Input unit="₽" {...props} />)
  expect(screen.queryByText('₽') !== null).toBe(isShown)
})

// The icon stands in the description's line, so without a description there is no icon even for an
// invalid input.
test.each([
  [{invalid: true, description: 'Ошибка'}, true],
  [{invalid: true, description: 'Ошибка', showErrorIcon: false}, false],
  [{invalid: true}, false],
  [{description: 'Подсказка'}, false],
])('with %j the error icon is shown: %s', (props, isShown) => {
  renderInKit(<Input {...props} />)
  expect(screen.queryByTestId('errorIcon') !== null).toBe(isShown)
})

test.each([
  [{fakeDisabled: true}, false],
  [{disabled: true}, true],
])('with %j the field is read-only: %s', (props, isReadOnly) => {
  renderInKit(<Input {...props} />)
  expect(field().readOnly).toBe(isReadOnly)
})

// The value must not be empty here, or the cross would not appear. `onPress` returns whether the
// field has the focus at that moment, so `true` proves that the focus came before the caller's
// handler.
test('a press on the frame focuses the field, and the clear icon takes the trailing place until the blur', () => {
  const onPress = jest.fn(isFocused)
  renderInKit(<Input value="Москва" showClearIcon trailing={<Text>город</Text>} onPress={onPress} />)
  fireEvent.click(screen.getByText('город'))
  expect(onPress).toHaveReturnedWith(true)
  expect([screen.queryByText('город'), screen.queryByLabelText('Очистить')]).toEqual([
    null,
    expect.anything(),
  ])

  act(() => field().blur())
  expect(screen.queryByText('город')).not.toBeNull()
})

// If the label's arrival mounted the field anew, the old element would leave the document and the
// focus would go with it.
test('a label that comes while somebody types leaves the focus where it is', () => {
  const {rerender} = renderInKit(<Input value="" />)
  focus()
  rerender(<Input value="М" label="Город" />)
  expect(isFocused()).toBe(true)
})

describe('DoubleInput', () => {
  // The handler returns how many times `dismiss` has been called so far: 1 means that the keyboard
  // was hidden first, 0 would mean that the tap was reported too early.
  test('its read-only half hides the keyboard before it reports the tap', () => {
    const dismiss = jest.spyOn(keyboard, 'dismiss')
    const onPress = jest.fn(() => dismiss.mock.calls.length)
    renderInKit(
      <DoubleInput
        inputLeft={<DoubleInput.Input />}
        inputRight={<DoubleInput.InputWithoutFeedback value="18:00" fake={false} onPress={onPress} />}
      />,
    )
    fireEvent.click(screen.getByText('18:00'))
    expect(onPress).toHaveReturnedWith(1)
  })

  // The left half is marked invalid by itself in both rows, yet the second row expects 0: the
  // pair's flag replaces that of the halves.
  test.each([
    [true, 2],
    [undefined, 0],
  ])('invalid %s on the pair makes %d halves invalid', (invalid, count) => {
    renderInKit(
      <DoubleInput
        invalid={invalid}
        description="Время"
        inputLeft={<DoubleInput.Input fake invalid />}
        inputRight={<DoubleInput.Input fake />}
      />,
    )
    expect(screen.queryAllByLabelText('FakeInputInvalid')).toHaveLength(count)
    expect(screen.queryByTestId('errorIcon')).toBeNull()
  })
})

describe('InputForm', () => {
  // Both callbacks write into one list, so the expected arrays check their order too: the check is
  // reported before the focus.
  test.each([
    [{checked: false}, [true, 'focus']],
    [{checked: true}, ['focus']],
    [{checked: false, disableAutoCheck: true}, ['focus']],
  ])('focusing with %j reports %j', (props, expected) => {
    const heard: unknown[] = []
    renderInKit(
      <InputForm
        {...props}
        onCheckChanged={checked => heard.push(checked)}
        onFocus={() => heard.push('focus')}
      />,
    )
    focus()
    expect(heard).toEqual(expected)
  })

  // Neither mounting as checked nor unchecking leaves the field focused; only the step from
  // `false` to `true` does.
  test('only a toggle that becomes checked moves the focus', () => {
    const {rerender} = renderInKit(<InputForm checked />)
    rerender(<InputForm checked={false} />)
    expect(isFocused()).toBe(false)
    rerender(<InputForm checked />)
    expect(isFocused()).toBe(true)
  })
})
