/*
 * Checks that the checkbox, the radio and the switcher share one way of answering taps, and what a
 * checkbox shows beside itself.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {Checkbox} from '../Checkbox/Checkbox'
import {Radio} from '../Radio/Radio'
import {Switcher} from '../Switcher/Switcher'

describe.each([
  ['checkbox', Checkbox],
  ['radio', Radio],
  ['switch', Switcher],
])('a %s', (role, Control) => {
  // `checked` is not updated between the two taps, so both propose the same value.
  test.each([
    [{checked: false}, [[true], [true]]],
    [{checked: true}, [[false], [false]]],
    [{disabled: true}, []],
  ])('with %j, tapped itself and on its label, proposes %j', (props, proposals) => {
    const onChange = jest.fn()
    renderInKit(<Control label="За час" onChange={onChange} {...props} />)
    fireEvent.click(screen.getByRole(role))
    fireEvent.click(screen.getByText('За час'))
    expect(onChange.mock.calls).toEqual(proposals)
  })
})

// A count of 12 follows the label after a no-break space, 0 is left out, and without a label
// neither count nor subtitle is drawn.
test.each([
  [{label: 'Рядом', count: 12}, 'Рядом\u00a012'],
  [{label: 'Рядом', count: 0}, 'Рядом'],
  [{count: 12, subtitle: 'До километра'}, ''],
])('a checkbox with %j reads %j', (props, text) => {
  expect(renderInKit(<Checkbox {...props} />).container.textContent).toBe(text)
})
