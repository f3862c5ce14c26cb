/*
 * Checks, in jotai's default store, to which `forgetAccount` writes, how a log-out resets atoms
 * and outdates loads.
 */
import {getDefaultStore} from 'jotai'
import {accountAtom, createAttempts, forgetAccount} from './accountState'

test('an atom of the account returns to its initial value at log-out, and tells its readers', () => {
  const atoms = getDefaultStore()
  const searchAtom = accountAtom('')
  const seen: string[] = []
  atoms.sub(searchAtom, () => seen.push(atoms.get(searchAtom)))

  atoms.set(searchAtom, 'физика')
  forgetAccount()
  // The updater gets the '' of the reset and not 'физика', hence 'химия' alone.
  atoms.set(searchAtom, text => `${text}химия`)

  expect(seen).toEqual(['физика', '', 'химия'])
})

test('only the newest load may write, and not after a log-out', () => {
  const loads = createAttempts()
  const [first, second] = [loads.begin(), loads.begin()]
  expect([first.isCurrent(), second.isCurrent()]).toEqual([false, true])

  // No newer load has begun, so `second` goes stale through the account number alone.
  forgetAccount()
  expect(second.isCurrent()).toBe(false)
})
