/*
 * Checks that the date line follows the phone's offset and not the section key: 03:00 UTC on 4
 * March is 06:00 that day at -180, but 22:00 on 3 March at 300.
 */
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {fakeMessage} from '../testing/fakeMessage'
import {renderDateSeparator} from './separators'

test.each([
  ['Moscow', -180, '4 марта 2020'],
  ['New York', 300, '3 марта 2020'],
])('in %s the line above a message names the day on the phone', (_city, minutesBehind, day) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(minutesBehind)
  const message = fakeMessage('1', {dateCreated: '2020-03-04T03:00:00Z'})
  const {container} = renderInKit(renderDateSeparator({section: {key: 'any day', data: [message]}}))
  expect(container.textContent).toBe(day)
})
