/*
 * Drives the text field and the search bar by focus, typing, presses and blur, and checks the
 * visible text and the reported events. What both show depends on the focus, so the order of the
 * steps in a test is part of what it checks.
 */
import {act, fireEvent, render, screen} from '@testing-library/react'
import {createRef, useState} from 'react'
import {Input} from './input/Input'
import type {InputHandle, InputProps} from './input/inputTypes'
import {NewNativeSearchBar} from './searchBar/NewNativeSearchBar'

const field = () => screen.getByRole<HTMLInputElement>('textbox')
const type = (value: string) => fireEvent.change(field(), {target: {value}})
const focus = () => act(() => field().focus())
const blur = () => act(() => field().blur())

/**
 * Acts as a screen that owns the text: what `Input` reports through `onChange` comes back as
 * `value`. The initial value is read once, so a later rerender with other props keeps the text
 * already held.
 */
function Held(props: InputProps) {
  const [value, setValue] = useState(props.value)
  return <Input {...props} value={value} onChange={setValue} />
}

describe('Input', () => {
  test('shows the resting form of the formatted text, and the plain one while it is edited', () => {
    // The pair must mirror each other: one adds a space and the sign, the other cuts those two
    // characters. The formatter works on the bare text, so "95a0" becomes 950 and rests as "950
    // ₽".
    const textModificators = {
      fromFocusedToRegular: (text: string) => `${text} ₽`,
      fromRegularToFocused: (text: string) => text.slice(0, -2),
    }
    render(
      <Held
        value="9x00"
        textFormatter={text => text.replace(/\D/g, '')}
        textModificators={textModificators}
      />,
    )
    expect(field().value).toBe('900 ₽')
    focus()
    expect(field().value).toBe('900')
    type('95a0')
    blur()
    expect(field().value).toBe('950 ₽')
  })

  test('the copy of the text that places the suffix is not read aloud', () => {
    render(<Held value="1500" textSuffixComponent={() => null} />)
    focus()
    // The field holds its text as a value and not as content, so this query finds only the copy.
    expect(screen.getByText('1500').closest('[aria-hidden=true]')).not.toBeNull()
  })

  test('a tap on the error focuses the field and hides the error until the focus goes', () => {
    render(<Held errorMessage="Укажите год" />)
    fireEvent.click(screen.getByText('Укажите год'))
    expect(document.activeElement).toBe(field())
    expect(screen.queryByText('Укажите год')).toBeNull()
    blur()
    expect(screen.queryByText('Укажите год')).not.toBeNull()
  })

  test('the placeholder is red from the empty-field error to the first character', () => {
    const ref = createRef<InputHandle>()
    // On the web the placeholder colour reaches the field as a CSS variable, since a placeholder
    // cannot take an inline style.
    const placeholderColor = () => field().style.getPropertyValue('--placeholderTextColor')
    render(<Held ref={ref} placeholder="Название" />)
    act(() => ref.current?.showEmptyInputError())
    expect(placeholderColor()).toBe('#FA2A48')
    type('а')
    expect(placeholderColor()).toBe('#838398')
  })

  test('the cross empties a field, but a disabled one has none', () => {
    const {rerender} = render(<Held value="Текст" multiline disabled />)
    expect(screen.queryByTestId('input_clear_button')).toBeNull()
    // The text is still held, though no value is passed here, so the cross comes back only because
    // `disabled` is gone.
    rerender(<Held multiline />)
    fireEvent.click(screen.getByLabelText('Очистить'))
    expect([field().value, screen.queryByTestId('input_clear_button')]).toEqual(['', null])
  })
})

describe('NewNativeSearchBar', () => {
  test('cancelling keeps the text and clearing reports an empty one', () => {
    // One list for all callbacks shows their order as well: cancelling reports the lost focus
    // before the cancel itself, and clearing reports the empty text before `onCleared`.
    const events: unknown[] = []
    const note = (event: unknown) => events.push(event)
    render(
      <NewNativeSearchBar
        onChangeText={note}
        onActiveStateChanged={note}
        onCleared={() => note('cleared')}
        onCancel={() => note('cancel')}
      />,
    )
    focus()
    type('кран')
    fireEvent.click(screen.getByText('Отмена'))
    expect([field().value, screen.queryByText('Отмена'), screen.queryByLabelText('Очистить')]).toEqual([
      'кран',
      null,
      null,
    ])
    focus()
    fireEvent.click(screen.getByLabelText('Очистить'))
    expect(events).toEqual([true, 'кран', false, 'cancel', true, '', 'cleared'])
  })

  test('follows a new value, and offers the pinned word only without the focus', () => {
    const props = {isClearPinned: true, useTextClearButton: true, clearButtonTestID: 'clear'}
    // Starts empty and then gets a value, since a value present from the start would not show that
    // the bar follows it.
    render(<NewNativeSearchBar {...props} value="" />).rerender(
      <NewNativeSearchBar {...props} value="Лесная" />,
    )
    focus()
    expect([field().value, screen.queryByTestId('clear')]).toEqual(['Лесная', null])
    blur()
    fireEvent.click(screen.getByTestId('clear'))
    expect(field().value).toBe('')
  })
})
