/*
 * Checks that the name depends on the whole link, query included, while the extension comes from
 * the last part of the path alone.
 */
import {documentName} from './documentName'

test('links that end alike name different files', () => {
  const links = [
    'https://a.example/1/plan.pdf',
    'https://a.example/2/plan.pdf',
    'https://a.example/2/plan.pdf?v=2',
  ]
  expect(new Set(links.map(documentName)).size).toBe(3)
})

test.each([
  ['https://a.example/files/План.PDF?sign=a.b#page.2', '.pdf'],
  ['https://a.example/files/archive.tar.gz', '.gz'],
  ['https://a.example/files.d/plan', ''],
  ['https://a.example', ''],
  ['https://a.example/x.%2F..%2Flogs', ''],
])('%s keeps the extension "%s" and nothing else', (link, extension) => {
  // An md5 in hex is 32 digits, so cutting them off leaves just the extension.
  expect(documentName(link).replace(/^[\da-f]{32}/, '')).toBe(extension)
})
