/*
 * Checks that the phone number is masked both when it is whole and when the body ends inside it.
 */
import {withoutSecrets} from './withoutSecrets'

test.each([
  ['{"phone":"79990000000","id":"10', '{"phone":"***","id":"10'],
  ['{"id":"1001","phone": "799900', '{"id":"1001","phone": "***'],
])('a profile that breaks off is logged without its phone number: %s', (body, logged) => {
  expect(withoutSecrets('getProfile', {}, body).resp).toBe(logged)
})
