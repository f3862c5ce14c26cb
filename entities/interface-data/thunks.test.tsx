/*
 * Runs the interface data thunks against the real reducer, with the requests and the error log
 * mocked. Each test starts from `OLD` and the mocked load answers `NEW`, so the final data tells
 * whether an answer was stored or dropped. The cases cover the order of storing and telling,
 * answers that come too late, and failures.
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {createManageablePromise, noop} from '@vandro/utils'
import {InterfaceDataService} from './InterfaceDataService'
import {interfaceData, setInterfaceData} from './interfaceData'
import {fetchInterfaceData, setPrepViewModeration} from './thunks'

/**
 * Has a flag that `NEW` lacks, so equality with `NEW` also proves that the data was replaced, not
 * merged.
 */
const OLD = {activeModerations: ['photo'], isZelkoStandardActive: true}
const NEW = {activeModerations: []}

function setUp() {
  let state = interfaceData(undefined, setInterfaceData(OLD))
  // Stands in for the store: every dispatched action goes through the reducer into the local
  // `state`.
  const dispatch = jest.fn().mockImplementation(action => {
    state = interfaceData(state, action)
  })
  return {
    run: (thunk: AppThunk<Promise<void>>) => thunk(dispatch, jest.fn(), undefined),
    data: () => state.data,
    load: jest.spyOn(InterfaceDataService, 'fetchInterfaceData').mockResolvedValue(NEW),
    mark: jest.spyOn(InterfaceDataService, 'setPrepViewModeration').mockResolvedValue({}),
    log: jest.spyOn(logger, 'error').mockImplementation(noop),
  }
}

afterEach(() => jest.restoreAllMocks())

test('an answer replaces the data whole, and only then is the caller told', async () => {
  const {run, data, load} = setUp()
  const told: unknown[] = []
  // The callback reads the state at the moment it is told, so the second `NEW` shows that the
  // store was updated first.
  await run(fetchInterfaceData(answer => told.push(answer, data()), true))

  expect(load).toHaveBeenCalledWith({rollSubjectEntityAb: true})
  expect(told).toEqual([NEW, NEW])
})

test('an answer that comes after a log-out changes nothing', async () => {
  const {run, data} = setUp()
  // The thunk runs up to its request before returning, so the attempt has begun when the account
  // is forgotten.
  const loading = run(fetchInterfaceData())
  forgetAccount()
  await loading

  expect(data()).toEqual(OLD)
})

test('a load that left before a moderation was viewed does not bring its badge back', async () => {
  const {run, data, load} = setUp()
  const early = createManageablePromise<typeof OLD>()
  // Only the first load waits for `early`. The one started by `setPrepViewModeration` gets `NEW`
  // at once, so the older answer arrives last and has to be dropped.
  load.mockReturnValueOnce(early.promise)
  const loading = run(fetchInterfaceData())
  await run(setPrepViewModeration('photo'))
  early.res(OLD)
  await loading

  expect(data()).toEqual(NEW)
})

test('a viewed moderation leaves the count', async () => {
  const {run, data, mark} = setUp()
  await run(setPrepViewModeration('photo'))

  expect(mark).toHaveBeenCalledWith({profileItemCode: 'photo'})
  expect(data()).toEqual(NEW)
})

// In the last row the mark succeeds and only the reload after it fails, yet the log names the
// thunk that was run.
test.each([
  ['fetchInterfaceData', 'load', fetchInterfaceData()],
  ['setPrepViewModeration', 'mark', setPrepViewModeration('photo')],
  ['setPrepViewModeration', 'load', setPrepViewModeration('photo')],
] as const)('%s logs a failed %s, and keeps the data', async (name, failing, thunk) => {
  // What remains in `requests` is `load` and `mark`, the names the table's second column picks
  // from.
  const {run, data, log, ...requests} = setUp()
  requests[failing].mockRejectedValue(new Error('Network request failed'))
  // The thunks catch their errors, so this resolves even though the request rejects.
  await run(thunk)

  expect(log).toHaveBeenCalledWith(expect.anything(), `InterfaceData. ${name} error.`)
  expect(data()).toEqual(OLD)
})
