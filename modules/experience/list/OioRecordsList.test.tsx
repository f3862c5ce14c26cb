/*
 * Tests the list and its editing sheet together, from the route's params down to the calls of the
 * service. `show` fills the query cache, sets the params, renders the list and returns spies on
 * loading, saving, deleting, alerts and analytics. Timers are fake, so each step has to be
 * followed by `settle` or an async `act` before its effects can be checked. The cache is shared
 * between the tests and is emptied after each.
 */
import {QueryClientProvider} from '@tanstack/react-query'
import {act, fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {logger} from '@vandro/ke-logger'
import {Provider} from 'react-redux'
import {paymentStore, watchAlerts} from '~/entities/payment/testing/fakePayments'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import type {OioSection, RecordId} from '../records/OioRecord'
import {ProfileOioService} from '../records/ProfileOioService'
import {fakeRecord, fakeSection} from '../testing/fakeRecords'
import {OioRecordsList} from './OioRecordsList'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables whose names
 * begin with `mock`. The value is read when the route is asked for, so `show` can set it later.
 */
let mockParams: object
jest.mock('@vandro/rke-navigation/screenHooks', () => ({useRkeRoute: () => ({params: mockParams})}))

const photoValue = {documentType: 'ppdoc', uri: 'https://cdn/1.jpg', toggle: true} as const
/**
 * The two records differ in status, on which the question before removing a picture depends.
 */
const SECTION = fakeSection({}, [
  fakeRecord(1, 'confirmed', {photoValue}),
  fakeRecord(2, 'rejected', {photoValue}),
])

/**
 * Moves the fake clock by a second and lets pending promises run, which covers the sheet's removal
 * after its animation.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000))
const type = (id: string, value: string) => fireEvent.change(screen.getByTestId(id), {target: {value}})
const isSheetOpen = () => !!screen.queryByTestId('editmode_header_edu')

async function press(element: HTMLElement) {
  fireEvent.click(element)
  await settle()
}
const pressSave = () => press(screen.getByText('Сохранить'))

async function show(initiallyOpenedId: RecordId | null, section: OioSection = SECTION) {
  const answer = {title: '', sections: [section]}
  const watched = {
    load: jest.spyOn(ProfileOioService, 'getOiOScreen').mockResolvedValue(answer),
    save: jest.spyOn(ProfileOioService, 'saveOioRecord').mockResolvedValue({}),
    remove: jest.spyOn(ProfileOioService, 'deleteOioRecord').mockResolvedValue({}),
    alerts: watchAlerts(),
    events: recordEvents(),
  }
  // The list opens its first sheet on mounting and needs the section by then, so the data must be
  // in the cache before the rendering.
  queryCache.setQueryData(['@@zelko/profile/OIO'], answer)
  mockParams = {sectionType: 'edu', initiallyOpenedId}
  renderInKit(
    <Provider store={paymentStore().store}>
      <QueryClientProvider client={queryCache}>
        <OioRecordsList />
      </QueryClientProvider>
    </Provider>,
  )
  await settle()
  return watched
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.restoreAllMocks()
  queryCache.clear()
})

// Null opens an empty editor, a known id opens that record, and 99 matches no record, so nothing
// opens and no event is sent.
test.each([
  [null, 'ProfileExperienceAdd', false],
  [2, 'ProfileExperienceEdit', true],
  [99, undefined, false],
])('opened for %s it sends %s; can delete: %s', async (id, event, canDelete) => {
  const {events} = await show(id)
  expect(events.names()).toEqual(event ? [event] : [])
  expect(isSheetOpen()).toBe(!!event)
  expect(!!screen.queryByTestId('delete_record_button')).toBe(canDelete)
})

test('faults are told at saving only, and a change takes away those of its own field', async () => {
  const input = {type: 'inn', label: 'ИНН'} as const
  const {save} = await show(null, fakeSection({input, years: {type: 'single', label: 'Год'}}))
  const messages = () =>
    screen.queryAllByText(/В номере ИНН|Это поле|Введите год/).map(line => line.textContent)
  await pressSave()
  expect(messages()).toEqual(['Это поле обязательное'])

  // The message that stays belongs to the year, as typing in the other field does not remove it.
  // Typing a year then does.
  type('name_oio_input', '77а01')
  expect(messages()).toEqual(['Это поле обязательное'])
  type('year_input_start', '12')
  expect(messages()).toEqual([])
  await pressSave()
  expect(messages()).toEqual(['В номере ИНН должно быть 12 цифр', expect.stringContaining('Введите год')])
  // The letter was dropped while typing: `7701` is left, four digits where the message asks for
  // twelve.
  expect(screen.getByTestId<HTMLInputElement>('name_oio_input').value).toBe('7701')
  expect(save).not.toHaveBeenCalled()
})

test.each([
  [1, ['Удалить фото?']],
  [2, []],
])(
  'removing the stored picture of record %s asks %j, and a shown document needs another',
  async (id, asked) => {
    const {alerts, save} = await show(id)
    await press(screen.getByLabelText('Удалить Диплом'))
    expect(alerts.shown().map(({title}) => title)).toEqual(asked)
    // Confirms the question for record 1; for record 2 there was none to confirm.
    act(alerts.pressRetry)
    await pressSave()
    screen.getByText('Загрузите фото')

    // The second switch stops showing the document, after which the missing picture no longer
    // holds the save back. The single entry expected below also proves that the refused attempt
    // sent nothing.
    await press(screen.getAllByTestId('switch')[1] as HTMLElement)
    await pressSave()
    expect(save.mock.calls.map(([{elements}]) => elements.photoValue)).toEqual([
      {toggle: false, deleted: true},
    ])
  },
)

test('a double tap saves once, then the sheet closes and the list is loaded again', async () => {
  const {save, load, events} = await show(1)
  const button = screen.getByText('Сохранить')
  // Both clicks happen before the first save can answer, so the second meets an editor that is
  // still busy.
  await act(async () => void [button, button].map(each => fireEvent.click(each)))
  await settle()

  expect(save).toHaveBeenCalledTimes(1)
  expect(load).toHaveBeenCalledTimes(1)
  expect(isSheetOpen()).toBe(false)
  // The first event belongs to the opening of the sheet and is cut off.
  expect(events.names().slice(1)).toEqual([
    'ProfileExperienceEditingSubmitSuccess',
    'ProfileExperienceEditingClose',
  ])
})

test('an answer for a sheet that was closed by hand reloads the list and leaves the next sheet alone', async () => {
  const {save, load} = await show(1)
  // Will hold the `resolve` of the pending save, so the test decides when the answer comes.
  let answer = (_: unknown) => {}
  save.mockReturnValue(new Promise(resolve => (answer = resolve)))
  await pressSave()
  await press(screen.getByLabelText('Закрыть'))
  await press(screen.getByText('Запись 2'))
  type('name_oio_input', 'Набираю')
  // Closing by hand has already reloaded the list; from here on just the reload caused by the late
  // answer is counted.
  load.mockClear()

  answer({})
  await settle()
  expect(screen.getByTestId<HTMLInputElement>('name_oio_input').value).toBe('Набираю')
  expect(load).toHaveBeenCalledTimes(1)
})

test('a deletion is asked for first, and offered again after a failure', async () => {
  jest.spyOn(logger, 'error').mockReturnValue()
  const {remove, alerts, events} = await show(2)
  remove.mockRejectedValueOnce(new Error('Down'))
  await press(screen.getByTestId('delete_record_button'))
  act(alerts.pressCancel)
  expect(remove).not.toHaveBeenCalled()

  await press(screen.getByTestId('delete_record_button'))
  // `pressRetry` confirms the question here, and further down it presses the retry of the failure
  // alert.
  await act(async () => alerts.pressRetry())
  expect(alerts.shown().at(-1)?.title).toBe('Что-то сломалось')
  expect(isSheetOpen()).toBe(true)

  await act(async () => alerts.pressRetry())
  await settle()
  // The second call came from the failure alert, without the question being asked again.
  expect(remove.mock.calls).toEqual([[2], [2]])
  expect(isSheetOpen()).toBe(false)
  const params = {
    profile_experience_id: 2,
    profile_experience_type: 'education',
    profile_experience_status: 'rejected',
  }
  // One cancelling and one success give one event each: the failed attempt sends no confirmation,
  // because that is reported after the service has succeeded.
  expect(events.paramsOf('ProfileExperienceEditingDeleteCancel')).toEqual([params])
  expect(events.paramsOf('ProfileExperienceEditingDeleteConfirm')).toEqual([params])
})
