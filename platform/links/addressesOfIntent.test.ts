/*
 * Checks which addresses come out of an "intent:" address, and in which order.
 */
import {addressesOfIntent} from './addressesOfIntent'

/**
 * Left without its ";end", so that a row can add more settings before it.
 */
const BANK = 'intent://pay?sum=5#Intent;scheme=bank;package=ru.bank'

test.each([
  ['an app', `${BANK};end`, ['bank://pay?sum=5', 'market://details?id=ru.bank']],
  [
    'an app with a page for those who lack it',
    `${BANK};S.browser_fallback_url=https%3A%2F%2Fbank.example%2F%3Fa%3D1;end`,
    ['bank://pay?sum=5', 'https://bank.example/?a=1', 'market://details?id=ru.bank'],
  ],
  ['a fallback that is no page', 'intent:#Intent;S.browser_fallback_url=javascript:steal();end', []],
  [
    'a component of an app, with data for it',
    'intent://a#Intent;action=android.intent.action.CALL;component=ru.bank/.Hidden;SEL;S.sum=5;end',
    [],
  ],
  ['half an address', 'intent://pay', []],
  [
    'a broken one',
    'intent://a#Intent;scheme=b;S.browser_fallback_url=https://c/%E0;end',
    ['b://a', 'https://c/%E0'],
  ],
])('the addresses for %s', (_, intent, addresses) => {
  expect(addressesOfIntent(intent)).toEqual(addresses)
})
