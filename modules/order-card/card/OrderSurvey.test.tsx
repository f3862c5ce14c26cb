/*
 * Tests the survey as drawn on a card, from the first question to the stored answer. drawSurvey
 * puts the server's answer into the query cache, renders, and waits for the storage to be read.
 * The tests then check the events, the opened form and the stored list, which outlives a single
 * render.
 */
import {QueryClient} from '@tanstack/react-query'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {useOrderSuitabilitySurveyByOrderIdQuery as useSurvey} from '~/entities/ke-orders-entity'
import {keyValueStore} from '~/platform/keyValueStore'
import {renderOnCard} from '../testing/renderOnCard'
import {OrderSurvey} from './OrderSurvey'

// A plain View never calls onEnter, so no event for showing the survey gets into the recorded
// ones. The require stands inside the factory because jest hoists the mock above the imports.
jest.mock('~/platform/viewportTracker', () => ({ViewportEntry: require('react-native').View}))

const QUESTION = 'Подходит?'

beforeAll(() => StorageService.init(keyValueStore))

async function drawSurvey() {
  // Data that never goes stale isn't fetched again on mount, so the survey works from the cached
  // answer alone.
  const queries = new QueryClient({defaultOptions: {queries: {staleTime: Number.POSITIVE_INFINITY}}})
  const options = [{type: 'DISLIKE', title: 'Нет', formId: 'WHY_NOT'}]
  queries.setQueryData(useSurvey.getKey({orderId: '7'}), {
    orderSuitabilitySurveyByOrderId: {title: QUESTION, options},
  })
  const card = renderOnCard(<OrderSurvey orderId="7" />, queries)
  // This answer comes after that to the survey's own question.
  await act(() => StorageService.get('another key'))
  return card
}

test('a dislike counts only once its form is sent, and then the order is not asked about again', async () => {
  const events = recordEvents()
  // Another order is stored beforehand to show that the new id is appended and doesn't replace the
  // list.
  await JsonStorage.saveItem('SURVEY_PASSED_ORDERS', ['8'])
  const {openForm, unmount} = await drawSurvey()

  fireEvent.click(screen.getByText('Нет'))
  expect(openForm()).toMatchObject({type: 'WHY_NOT', refId: '7'})
  // Closing without a status means that the form wasn't sent, so nothing may be reported yet.
  act(() => openForm().onCloseCallback?.({formType: 'WHY_NOT', refId: '7'}))
  expect(events.names()).toEqual([])

  act(() => openForm().onCloseCallback?.({formType: 'WHY_NOT', refId: '7', status: 'SUBMITTED'}))
  expect(screen.getByText('Спасибо за отзыв!')).toBeTruthy()
  expect(events.paramsOf('FeedbackFormSubmited')).toMatchObject([{feedback_answer: '-1', order_id: '7'}])
  // The component doesn't wait for its write, so the test has to poll for it.
  await waitFor(async () => expect(await JsonStorage.getItem('SURVEY_PASSED_ORDERS')).toEqual(['8', '7']))

  unmount()
  // The query client is new as well, so only the stored list can keep the question away.
  await drawSurvey()
  expect(screen.queryByText(QUESTION)).toBeNull()
})

// '{}' parses into something that isn't an array and hides the survey. '["7"' does name this order
// but can't be parsed, so the question shows.
test.each([
  ['nothing', '', true],
  ['something that is no list', '{}', false],
  ['an unreadable text, which counts as nothing', '["7"', true],
])('with %s stored, whether the survey shows', async (_name, text, isShown) => {
  // Written straight to the store beneath the storage service, which allows text that isn't valid
  // JSON.
  await keyValueStore.setItem('SURVEY_PASSED_ORDERS', text)
  await drawSurvey()
  expect(screen.queryByText(QUESTION) !== null).toBe(isShown)
})
