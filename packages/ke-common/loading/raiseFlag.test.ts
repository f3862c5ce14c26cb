import {getDefaultStore} from 'jotai'
import {accountAtom, forgetAccount} from '../account/accountState'
import {raiseFlag} from './raiseFlag'

test("a flag falls with the last of its loads, and a load of the last account doesn't count", () => {
  const flag = accountAtom(false)
  const endOld = raiseFlag(flag)
  forgetAccount()
  const endings = [endOld, raiseFlag(flag), raiseFlag(flag)]

  const states = endings.map(end => {
    end()
    return getDefaultStore().get(flag)
  })
  expect(states).toEqual([true, true, false])
})
