/*
 * Holds the check that guards the session against addresses that merely resemble the marketplace's
 * own. Each row pairs an address with the expected answer.
 */
import {isAllowedZelkoWebViewUrl} from './webAddresses'

// The leading dot in the comparison decides the look-alikes: ".notzelko.example" doesn't end with
// ".zelko.example", while ".help.zelko.example" does.
test.each([
  ['https://zelko.example/help?from=a@b.ru', true],
  [' HTTPS://Help.Zelko.Example ', true],
  ['zelko.example/help', true],
  ['http://zelko.example/help', false],
  ['https://notzelko.example', false],
  ['https://zelko.example.evil.test', false],
  ['https://evil.test/zelko.example', false],
  ['https://zelko.example@evil.test', false],
  ['https://zelko.example\\@evil.test', false],
  ['//zelko.example\\.evil.test', false],
  ['https://evil.test／.zelko.example', false],
  ['https://evil.test%EF%BC%8F.zelko.example', false],
  ['https://ｗww.zelko.example', false],
  ['https://zelko.example/a b', false],
  ['javascript://zelko.example/%0aalert(1)', false],
  ['mailto:help@zelko.example', false],
  ['', false],
])('"%s" may be given the session: %s', (address, isAllowed) => {
  expect(isAllowedZelkoWebViewUrl(address)).toBe(isAllowed)
})
