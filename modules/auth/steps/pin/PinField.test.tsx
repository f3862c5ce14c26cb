/*
 * Checks that PinField strips other characters before it reports what was typed.
 */
import {fireEvent, screen} from '@testing-library/react'
import {createRef} from 'react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {PinField} from './PinField'

test('a comma or a space of the numeric keyboard makes no code whole', () => {
  const onChange = jest.fn()
  renderInKit(
    <PinField field={createRef()} code="12" invalid={false} isLoading={false} onChange={onChange} />,
  )
  // '12, ' is four characters long, as many as a whole code, yet has to arrive as '12'.
  for (const value of ['12, ', '123'])
    fireEvent.change(screen.getByTestId('auth_pin_input'), {target: {value}})
  expect(onChange.mock.calls).toEqual([['12'], ['123']])
})
