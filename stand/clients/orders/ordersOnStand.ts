import '../browserDrivers'
import {setImmediate} from 'node:timers/promises'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {textItem} from '~/entities/ke-orders-entity/query/SearchQueryItem'
import {setSearchQueryAtom} from '~/entities/ke-orders-entity/query/searchQueryAtoms'
import type {Rule} from '../../control/rules'
import {appOnStand, until} from '../appOnStand'

export {until}

export const PAGE = 'KeSearchBoardItems'
export const COUNT = 'KeSearchBoardItemsCount'
export const FILTERS = 'KeSearchBoardFilter'
export const SAVE_FILTERS = 'SetKeSearchBoardFilters'

export const atoms = getDefaultStore()

export const searchFor = (text: string) => atoms.set(setSearchQueryAtom, {searchQuery: [textItem(text)]})

/** The app's own loads against a real stand. Each test starts with empty atoms, Marina signed in and fake timers. */
export function ordersOnStand() {
  const {stand, signIn} = appOnStand()
  const requests = (name: string) => stand().journal.entries.filter(entry => entry.name === name)

  beforeEach(async () => {
    jest.useFakeTimers({advanceTimers: true, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask']})
    forgetAccount()
    await signIn('marina')
  })
  afterEach(() => jest.useRealTimers())

  return {
    stand,
    signIn,
    /** The variables of each request of this name. */
    sent: (name: string) => requests(name).map(({data}) => data),
    failNext: (name: string) => stand().rules.add({name, times: 1, errors: [{message: 'Broken'}]}),
    answerNext: (name: string, data: unknown) => stand().rules.add({name, times: 1, data}),

    /** Starts a load, and waits until the stand has its request and holds the answer back. */
    async hold<Result>(name: string, start: () => Result, rule: Partial<Rule> = {}) {
      const before = requests(name).length
      stand().rules.add({name, times: 1, hold: true, ...rule})
      const ended = start()
      await until(() => requests(name).length > before)
      // The stand does its work within a turn, and only then holds the answer.
      await setImmediate()
      return {
        ended,
        /** Lets every held answer go, and waits for this load. */
        async release() {
          stand().rules.release()
          return await ended
        },
      }
    },
  }
}
