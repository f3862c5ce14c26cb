/*
 * Tests the saving of questionnaire fields and the loading of the settings blocks through their
 * hooks, with the network replaced by fakes. The first group runs draftOf and usePinfSubmit
 * together, from a loaded field to the variables that reach the server. The last test lets some
 * blocks fail and checks the log and the cache. All of them share the app's queryCache, which is
 * why it is emptied after each test.
 */
import {QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {logger} from '@vandro/ke-logger'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import type {PropsWithChildren} from 'react'
import {fakeGateway, noNetwork} from '~/entities/payment/testing/renderOffer'
import {useEntireProfileSettingsData, useGeneralSettings} from './blocks/settingsBlocks'
import {draftOf, type Pinf, type PinfDraft} from './questionnaire/fieldKinds'
import {usePinfSubmit} from './questionnaire/usePinfSubmit'

jest.mock('@vandro/network/mobileApi/fetchKeApiV2')

/**
 * Gives the hooks the same cache that afterEach clears; with a client of their own, answers could
 * outlast a test unnoticed.
 */
function wrapper({children}: PropsWithChildren) {
  return <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>
}

afterEach(() => {
  jest.restoreAllMocks()
  queryCache.clear()
})

describe('a field of the questionnaire', () => {
  // The fields below are built from this one, each adding a single trait, so a case shows which
  // trait decides its outcome.
  const TEXT: Pinf = {code: 'f', title: 'Поле', allowedValues: []}
  const SELECT: Pinf = {...TEXT, allowedValues: ['-1', '12'].map(id => ({id, label: id}))}
  const COMMENTED: Pinf = {...SELECT, commentRequired: true}
  const MULTI: Pinf = {...SELECT, isMultiply: true}

  // Submits the draft of a field with some changes made to it, and returns the outcome along with
  // the variables of the first request.
  async function save(pinf: Pinf | undefined, change: Partial<PinfDraft>, result: object | null) {
    // One fake serves all three mutations. Its answer has the field that each of them reads, so a
    // test needn't know which one is called.
    const server = jest.fn((_variables?: object) => ({
      setPrepPinfSelectOption: result,
      setPrepTextPinfSettings: result,
      setPrepMultiSelectPinfSetting: result,
    }))
    fakeGateway({
      SetPrepSelectOptionPinfSetting: server,
      SetPrepTextPinfSettings: server,
      SetPrepMultiSelectPinfSetting: server,
    })
    // A draft can't be made from a missing field, so TEXT fills in for it here, while the hook
    // still gets undefined.
    const options = {...draftOf(pinf ?? TEXT), ...change, pinf, setCommentError() {}}
    const hook = renderHook(() => usePinfSubmit(options), {wrapper}).result
    const isSaved = await act(() => hook.current.submit())
    // Undefined when nothing was sent, which is what the cases that stop before the request
    // expect.
    return {isSaved, sent: server.mock.calls[0]?.[0]}
  }

  // Each row names the field, the changes to its draft and the variables expected. In the first
  // one the draft falls back to option '-1', which needs no comment even though the field requires
  // one; the second selects '12' and is stopped for lack of it.
  test.each<[string, Pinf | undefined, Partial<PinfDraft>, object | undefined]>([
    ['without a value, as its first option', COMMENTED, {}, {code: 'f', option: -1, comment: ''}],
    ['not without the comment that it requires', COMMENTED, {selectedValueId: '12'}, undefined],
    [
      'with its stored comment',
      {...COMMENTED, values: ['12'], comment: 'x'},
      {},
      {code: 'f', option: 12, comment: 'x'},
    ],
    [
      'with its chosen ids as numbers',
      {...MULTI, values: ['12', null, '-1']},
      {},
      {code: 'f', values: [12, -1]},
    ],
    ['with nothing chosen', {...MULTI, values: ['12']}, {multiSelectedValues: []}, {code: 'f', values: []}],
    [
      'as a text where it has no options',
      {...TEXT, isMultiply: true},
      {textValue: 'x'},
      {settings: {code: 'f', comment: 'x'}},
    ],
    ['not with an empty text', TEXT, {}, undefined],
    ['not before it has loaded', undefined, {textValue: 'x'}, undefined],
  ])('is saved %s', async (_name, pinf, change, sent) => {
    // The server confirms whatever it gets here, so a field counts as saved exactly when something
    // was sent.
    expect(await save(pinf, change, {success: true})).toEqual({isSaved: !!sent, sent})
  })

  // SELECT starts with its first option and requires no comment, so the request does go out and
  // the answer alone decides.
  test.each([[{success: false}], [null]])('does not count as saved after the answer %j', async result => {
    expect((await save(SELECT, {}, result)).isSaved).toBe(false)
  })
})

test('each block of the settings that fails is logged, and the others still reach the cache', async () => {
  const logError = jest.spyOn(logger, 'error').mockImplementation()
  jest.mocked(fetchKeApiV2).mockImplementation(noNetwork)
  fakeGateway({
    GetPrepGeneralSettingsScreenItems: () => ({me: {profile: {ofertaNumber: '17'}}}),
    GetPrepYourDataSettingsScreenItems: () => ({}),
  })

  const all = renderHook(useEntireProfileSettingsData, {wrapper}).result
  // Checked before waiting: otherwise a hook that never began to load would pass the next line as
  // well.
  expect(all.current.isLoading).toBe(true)
  await waitFor(() => expect(all.current.isLoading).toBe(false))

  const failures = logError.mock.calls.filter(([, message]) =>
    message?.includes('some profile settings block'),
  )
  // For arrays, toMatchObject compares the length too, so one more failed block would break this,
  // as would a failure logged twice.
  expect(failures.map(([record]) => record)).toMatchObject([
    {msgData: {requestIdx: 1}},
    {msgData: {requestIdx: 3}},
  ])
  // Rendered after the loading has ended and read at once, without waiting, so the number has to
  // come from the cache.
  expect(renderHook(useGeneralSettings, {wrapper}).result.current).toMatchObject({
    data: [],
    ofertaNumber: '17',
  })
})
