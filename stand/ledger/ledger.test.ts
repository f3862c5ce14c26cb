/*
 * Checks the sum of a ledger's entries and the split between new and sample entries.
 */
import {SAMPLE_ACCOUNTS} from '../accounts'
import {createWorld} from '../world'
import {createLedger} from './createLedger'

const {marina, polina} = SAMPLE_ACCOUNTS

test('the balance follows from the entries, to the kopeck, and of this account alone', () => {
  const ledger = createWorld(() => {}).use(createLedger)
  ledger.add(polina.id, {kind: 'topUp', money: 70.1})
  ledger.add(polina.id, {kind: 'bid', money: -50, bonus: -20})

  // 7010 − 5000 kopecks give 20.1, where plain 70.1 − 50 gives 20.099999999999994. The bonus of
  // −20 does not count.
  expect([ledger.balance(polina.id), ledger.balance(marina.id)]).toEqual([20.1, 12345.67])
  expect(ledger.newEntries(polina.id)).toMatchObject([{money: 70.1}, {money: -50, bonus: -20}])
  expect(ledger.newEntries(marina.id)).toEqual([])
})
