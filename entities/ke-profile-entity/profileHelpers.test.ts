/*
 * Checks the public profile link and the hour picker's helpers with tables of inputs and results.
 * The build settings are mocked because `profileLinks` reads its site once, while it is being
 * loaded.
 */
import {getProfileLink} from './profileLinks'
import {addLeadingZero, generateTimePickerOptions, removeLeadingZero} from './timePicker'

jest.mock('@vandro/network/config/buildSettings', () => ({getOrigins: () => ({site: 'http://stand:8080'})}))

test.each([
  ['spb.zelko.example', 'https://spb.zelko.example/profile/7'],
  ['stand:8080', 'http://stand:8080/profile/7'],
  ['', 'http://stand:8080/profile/7'],
])('the public link on the domain "%s"', (domain, link) => {
  expect(getProfileLink('7', domain)).toBe(link)
})

// For "09:30" the hour 9 less 2 gives 7, and the last entry is (7 + 23) % 24 = 6. Text without a
// number counts as 0, which is raised to 1.
test.each([
  [undefined, 'с 1:00', 'с 0:00'],
  ['1:00', 'с 1:00', 'с 0:00'],
  ['нет', 'с 1:00', 'с 0:00'],
  ['09:30', 'с 7:00', 'с 6:00'],
  ['23:00', 'с 21:00', 'с 20:00'],
])('the hours around %s run from "%s" to "%s"', (time, first, last) => {
  const options = generateTimePickerOptions('с ', time)
  expect([options[0], options.at(-1), new Set(options).size]).toEqual([first, last, 24])
})

test.each([
  ['9:00', '09:00'],
  ['0:00', '00:00'],
  ['10:00', '10:00'],
])('%s is sent as %s, and read back', (shown, sent) => {
  // Each helper also gets its own result, which must stay unchanged.
  expect([addLeadingZero(shown), addLeadingZero(sent)]).toEqual([sent, sent])
  expect([removeLeadingZero(sent), removeLeadingZero(shown)]).toEqual([shown, shown])
})
