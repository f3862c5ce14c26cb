/*
 * Runs the sheet's hook against a held network, fake timers and recorded analytics. A test opens
 * the sheet with openSheet, which also lets the first pause pass, then types, answers or fails
 * requests by their operation's name, and compares what the hook shows with what was asked and
 * reported. Answers come in whatever order the test chooses, which is how late and overtaken ones
 * are played. The atoms are those of jotai's default store, which outlives a single test.
 */
import {act, renderHook} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {gqlClient} from '@vandro/network/gql/gqlClient'
import {createManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {
  BoardType,
  boardOriginAtom,
  type FulltextSuggest,
  generateSessionData,
  mapSessionDataAtom,
  type SearchQueryItem,
  sessionDataAtom,
  setSearchQueryAtom,
} from '~/entities/ke-orders-entity'
import {type FulltextSearchModalProps, useSearchSheet} from './useSearchSheet'

const COUNT = 'KeSearchBoardItemsCount'
const SUGGEST = 'SuggestSearchQueryKE'
const TILER = {id: '7', title: 'Плиточник', type: 'PSERVICE'}
const typed = (text: string): SearchQueryItem => ({id: text, title: text, type: 'TEXT'})

/**
 * Positions in analytics start at one and run through the entities first, then the rows: Сокол 1,
 * Плиточник 2, this row 3, POPULAR 4.
 */
const PAST: FulltextSuggest = {id: 'past', text: 'Плиточник', type: 'HISTORY', inputToReplace: [TILER]}
const POPULAR: FulltextSuggest = {id: 'popular', text: 'кухня', type: 'POPULAR'}
const HINTS = [{id: 'sokol', title: 'Сокол', type: 'GEO'}, TILER]

const atoms = getDefaultStore()
/**
 * The async form lets promises settle between timers, and act applies the state that they set.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

/** A gateway that answers only when it is told to. */
function holdRequests() {
  const held: {
    name?: string
    variables: unknown
    answer: ReturnType<typeof createManageablePromise<never>>
  }[] = []
  // The operation's name is read from the text of the document, so one spy serves the queries and
  // the mutations alike.
  jest.spyOn(gqlClient, 'request').mockImplementation((document, variables) => {
    const answer = createManageablePromise<never>()
    held.push({name: /(?:query|mutation) (\w+)/.exec(document)?.[1], variables, answer})
    return answer.promise
  })
  const named = (name: string) => held.filter(request => request.name === name)
  // The number goes to at(): 0 is the oldest request of that name, -1 the newest. If there is no
  // such request, nothing happens, and the test fails later at its expectations.
  const answer = (name: string, number: number, data: object) =>
    act(async () =>
      named(name)
        .at(number)
        ?.answer.res({data} as never),
    )
  return {
    variablesOf: (name: string) => named(name).map(({variables}) => variables),
    count: (count: number, number = -1) => answer(COUNT, number, {keSearchBoardItemsCount: {count}}),
    suggest: (suggests = [PAST, POPULAR], number = -1) =>
      answer(SUGGEST, number, {suggestSearchQueryKE: {suggests, entities: HINTS}}),
    fail: (name: string) => act(async () => named(name).at(-1)?.answer.rej(new Error('No answer'))),
  }
}

/** The sheet at the moment when its first two requests have left. */
async function openSheet(given: Partial<FulltextSearchModalProps> = {}) {
  // Both must be in place before the hook is first drawn, or its opening would go unseen.
  const gateway = holdRequests()
  const events = recordEvents()
  const props = {isVisible: true, onSubmit: jest.fn(), onClose: jest.fn(), ...given}
  const {result, rerender} = renderHook(useSearchSheet, {initialProps: props})
  await wait(300)
  return {
    gateway,
    events,
    props,
    // A function, because each drawing replaces result.current: a copy taken before an act would
    // hold old state and old callbacks.
    sheet: () => result.current,
    rows: () => result.current.groups.flatMap(({elements}) => elements.map(({id}) => id)),
    show: (isVisible: boolean) => rerender({...props, isVisible}),
    // A pause shorter than 300 leaves the request for this text still waiting, and so lets a test
    // act before it is sent.
    async type(text: string, pause = 300) {
      act(() => result.current.type(text))
      await wait(pause)
    },
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  forgetAccount()
})

test('asks once for each pause in the typing, and reports the opening once', async () => {
  const {gateway, events, type} = await openSheet({initialSearchQuery: [TILER]})
  await gateway.count(40)
  await gateway.suggest()
  // One millisecond short of the pause, so this text is never asked for.
  await type('Плиточник с', 299)
  await type('Плиточник срочно')
  await gateway.count(3)
  await gateway.suggest()

  expect(gateway.variablesOf(SUGGEST)).toEqual([
    {searchQuery: 'Плиточник', entities: [TILER]},
    {searchQuery: 'Плиточник срочно', entities: [TILER]},
  ])
  expect(gateway.variablesOf(COUNT)[1]).toEqual({
    filter: {},
    useSavedFilter: true,
    searchQuery: 'Плиточник срочно',
    searchEntities: [TILER],
  })
  // Two answers came, but the sheet was opened once.
  expect(events.paramsOf('BoardSearchOpen')).toHaveLength(1)
  expect(events.paramsOf('BoardSearchOrdersCounterShow')).toMatchObject([
    {board_search_order_counter_value: 40},
    {board_search_order_counter_value: 3},
  ])
  // The count is the one known before the step: none at first, then 40, although 3 has arrived by
  // the time of the second answer. The hints are the titles of both entities and then the texts of
  // both rows, so Плиточник stands there twice.
  expect(events.paramsOf('BoardSearchInput')).toMatchObject([
    {board_search_query_source: 'entities', board_search_order_counter_value: undefined},
    {
      board_search_query_source: 'input_with_entities',
      board_search_order_counter_value: 40,
      board_search_hints: ['Сокол', 'Плиточник', 'Плиточник', 'кухня'],
    },
  ])
})

test('an answer that a newer one has overtaken is dropped; one that is only slow is shown', async () => {
  const {gateway, sheet, rows, type} = await openSheet()
  await type('к')
  await type('ку')
  // Request 0 is the opening's, 1 is for 'к' and 2 for 'ку'. Number 1 is answered while 2 still
  // runs, so its 20 is shown and the loading goes on. The 600 of number 0 comes after it and is
  // dropped.
  await gateway.count(20, 1)
  await gateway.suggest([POPULAR], 1)
  await gateway.count(600, 0)
  await gateway.suggest([PAST], 0)
  expect([rows(), sheet().snippetsCount, sheet().isLoadingCount]).toEqual([['popular'], 20, true])

  await gateway.count(5, 2)
  expect([sheet().snippetsCount, sheet().isLoadingCount]).toEqual([5, false])
})

test('closing ends the waiting step and the running requests, also when the sheet is opened again', async () => {
  const {gateway, events, sheet, rows, type, show} = await openSheet()
  // Closed after 100 of the 300 ms, so 'к' is never asked for, and the opening's request stays the
  // only one.
  await type('к', 100)
  show(false)
  await wait(1000)
  expect(gateway.variablesOf(SUGGEST)).toHaveLength(1)
  expect(sheet().isLoadingCount).toBe(false)

  show(true)
  // The new opening is still in its pause, so the newest requests are those from before the
  // closing. Their answers must leave no trace.
  await gateway.count(600)
  await gateway.suggest()
  expect([events.names(), rows(), sheet().snippetsCount]).toEqual([[], [], undefined])

  // Now the requests of the second opening have left, and its answer is reported. The count stays
  // unanswered, hence no event for it.
  await wait(300)
  await gateway.suggest()
  expect(events.names()).toEqual(['BoardSearchOpen', 'BoardSearchInput'])
})

test('failures are logged, and the sheet keeps what it has', async () => {
  const logged = jest.spyOn(logger, 'error').mockImplementation()
  const {gateway, events, sheet, rows, type} = await openSheet()
  await gateway.count(600)
  await gateway.suggest()
  await type('к')
  await gateway.fail(COUNT)
  await gateway.fail(SUGGEST)
  // The row goes at once, without waiting for the server, and the failed removal doesn't bring it
  // back.
  act(() => sheet().removeRow(PAST))
  await gateway.fail('RemoveSearchHistoryKE')

  expect([rows(), sheet().snippetsCount, sheet().isLoadingCount]).toEqual([['popular'], 600, false])
  // The position comes from the answer that still held the row, two entities before it.
  expect(events.paramsOf('BoardSearchHintDelete')).toMatchObject([{board_search_hint_index: 3}])
  expect(logged.mock.calls.map(([, message]) => message)).toEqual([
    'Orders.. Ошибка запроса каунта сниппетов полнотекста',
    'Orders.. Ошибка запроса саджестов полнотекста',
    'Orders.. Ошибка при удалении истории запроса полнотекста',
  ])
})

test('a tapped hint replaces the text, and only the step after it carries its position', async () => {
  const {gateway, events, sheet, type} = await openSheet({initialSearchQuery: [typed('плит')]})
  // A hint without a query leaves the text alone. Its position 1 must not show up in the events
  // below either.
  act(() => sheet().pickEntity(null, 1))
  expect(sheet().text).toBe('плит')

  act(() => sheet().pickEntity([TILER], 2))
  await wait(300)
  await gateway.suggest()
  await gateway.count(9)
  // Typing after the tap starts a step of its own, which is reported with 0: the position was used
  // up by the step before.
  await type('Плиточник с')
  await gateway.suggest()

  expect(events.paramsOf('BoardSearchOrdersCounterShow')).toMatchObject([{board_search_hint_index: 2}])
  expect(events.paramsOf('BoardSearchInput')).toMatchObject([
    {board_search_query: 'Плиточник', board_search_hint_index: 2},
    {board_search_hint_index: 0},
  ])
})

// A row brings its own query, and one without inputToReplace submits an empty query that isn't
// saved to the history. Where no row was tapped the position is 0.
test.each([
  {
    what: 'a history row',
    row: PAST,
    query: [TILER],
    source: 'history_with_entities',
    hint: 3,
    saved: ['Плиточник'],
  },
  {what: 'a row without a query', row: POPULAR, query: [], source: 'popular', hint: 4, saved: []},
  {what: 'typed words', text: 'кухня', query: [typed('кухня')], source: 'input', hint: 0, saved: ['кухня']},
  {what: 'a lone space', text: ' ', query: [typed(' ')], source: '', hint: 0, saved: [' ']},
])('submits $what', async ({row, text, query, source, hint, saved}) => {
  const {gateway, events, props, sheet, type} = await openSheet()
  await gateway.count(600)
  await gateway.suggest()
  // No pause here: the count for the new text isn't even asked for, so the submit is reported with
  // the 600 of the opening.
  if (text) await type(text, 0)
  // Both branches give act a function to call: submitWithItem returns one for the row, and submit
  // is one itself.
  act(row ? sheet().submitWithItem({item: row}) : sheet().submit)

  expect(props.onSubmit).toHaveBeenCalledWith(query, source)
  expect(props.onClose).toHaveBeenCalledTimes(1)
  expect(gateway.variablesOf('AddSearchHistoryKe')).toMatchObject(saved.map(searchQuery => ({searchQuery})))
  expect(events.paramsOf('BoardSearchSubmit')).toMatchObject([
    {board_search_query_source: source, board_search_hint_index: hint, board_search_order_counter_value: 600},
  ])
})

test("clearing and closing by hand drop the edits, and are reported with the map's session and the filters", async () => {
  // Set before the sheet is drawn, so that its events find the session, the filters and the origin
  // in the store.
  atoms.set(setSearchQueryAtom, {searchQuery: [TILER], searchQuerySource: 'entities'})
  atoms.set(sessionDataAtom, {...generateSessionData(), filtersForAnalytics: {filter__price: '500'}})
  atoms.set(boardOriginAtom, 'push')
  const {events, props, sheet, type} = await openSheet({
    initialSearchQuery: [TILER],
    boardType: BoardType.MAP,
  })
  // Cleared before the pause is over, with the typed text still in the edited query.
  await type('кухня', 0)
  act(sheet().clear)
  expect(sheet().text).toBe('')
  act(sheet().abandon)

  expect(sheet().text).toBe('Плиточник')
  expect(props.onSubmit).not.toHaveBeenCalled()
  // The id is read from mapSessionDataAtom, while the price is the one put into sessionDataAtom
  // above.
  const common = {
    board_type: 'map',
    board_search_id: atoms.get(mapSessionDataAtom).sessionId,
    filter__price: '500',
  }
  expect(events.paramsOf('BoardSearchInputClear')).toMatchObject([
    {...common, board_search_query: 'кухня', board_search_query_source: 'input', from_page: 'push'},
  ])
  // abandon puts the initial query back first, yet reports the cleared one: a state setter changes
  // the query of the next drawing, not the one that the callback already holds.
  expect(events.paramsOf('BoardSearchCancel')).toMatchObject([
    {
      ...common,
      board_search_query: '',
      board_search_used: 0,
      board_search_query_source: 'entities',
      current_page: 'search',
    },
  ])
})
