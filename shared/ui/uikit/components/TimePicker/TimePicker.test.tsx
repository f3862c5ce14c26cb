/*
 * Checks what the time picker reports through `onChange`, after a tap and after new props.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {TimePicker} from './TimePicker'

test.each([
  [false, ['09:00', '11:00']],
  [true, ['09:00', '10:00', '11:00']],
])('onlyConsecutiveSlots %s: a second tap gives %j', (isRun, slots) => {
  const onChange = jest.fn()
  renderInKit(<TimePicker selectedSlots={['11:00']} onlyConsecutiveSlots={isRun} onChange={onChange} />)
  fireEvent.click(screen.getByTestId('timeSlot-09:00'))
  expect(onChange.mock.calls).toEqual([[slots]])
})

// The selection stays the same throughout. A `maxTime` of 20 drops 22:00, but not when no length
// is given. A length of 2 reports twice: the reset, then the filter, which finds neither single
// hour among the intervals. NaN after NaN counts as unchanged.
test.each([
  [{intervalLength: 0}, {intervalLength: 0, maxTime: 20}, [['10:00']]],
  [{}, {maxTime: 20}, []],
  [{intervalLength: 0}, {intervalLength: 2}, [[], []]],
  [{intervalLength: Number.NaN}, {intervalLength: Number.NaN, minTime: 8}, []],
])('from %j to %j it reports %j', (before, after, reports) => {
  const props = {selectedSlots: ['10:00', '22:00'], onChange: jest.fn()}
  const {rerender} = renderInKit(<TimePicker {...props} {...before} />)
  rerender(<TimePicker {...props} {...after} />)
  expect(props.onChange.mock.calls.map(([slots]) => slots)).toEqual(reports)
})
