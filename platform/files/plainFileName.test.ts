import {plainFileName} from './plainFileName'

test.each([
  ['Договор №5.pdf', 'Договор №5.pdf'],
  ['../../databases/logger_db', '.._.._databases_logger_db'],
  ['..\\secret', '.._secret'],
  ['..', '_..'],
  ['', '_'],
])('%p becomes %p', (name, plain) => {
  expect(plainFileName(name)).toBe(plain)
})
