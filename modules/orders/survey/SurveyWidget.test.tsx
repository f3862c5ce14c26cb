/*
 * Runs the survey's row against a store in memory and a fake clock, and checks when it is shown,
 * what an answer sends and stores, and what makes it go. A survey belongs to its record object:
 * rendering the same record twice continues one survey, while a new record with the same key
 * stands for the next board.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {pass} from '../testing/rowGestures'
import type {SurveyRecord} from './boardSurvey'
import {SurveyWidget} from './SurveyWidget'
import {rememberSurveySeen} from './surveyMemory'

/**
 * The survey cuts the first seven digits off this time, which leaves the 123456 that the test with
 * a form expects as refId.
 */
const NOW = 1_700_000_123_456
const DAY = 86_400_000

const stored = new Map<string, unknown>()
const openKeForm = jest.fn()

/**
 * The options cover three ways to answer: NEGATIVE has a value and a form, POSITIVE only a value,
 * LIKE neither.
 */
const survey = (surveyKey: string): SurveyRecord => ({
  title: 'Подходят ли заказы?',
  surveyKey,
  options: [{type: 'NEGATIVE', formId: 'WHY'}, {type: 'POSITIVE'}, {type: 'LIKE'}],
})

async function show(data: SurveyRecord) {
  const view = renderInKit(<SurveyWidget data={data} openKeForm={openKeForm} />)
  await pass(0)
  return view
}

const shownText = () => screen.queryByTestId('survey_widget_body_view')?.textContent
const choose = (type: string) => fireEvent.click(screen.getByTestId(`${type}_survey_widget`))

beforeEach(() => {
  jest.useFakeTimers({now: NOW})
  stored.clear()
  jest.spyOn(StorageService, 'get').mockImplementation(async key => stored.get(key))
  jest.spyOn(StorageService, 'set').mockImplementation(async (key, value) => void stored.set(key, value))
})

// Under ORDERS_QUALITY the store holds the time until which the survey rests, and a time equal to
// now no longer holds it back. The other key holds a flag that it was answered.
test.each([
  ['ORDERS_QUALITY', undefined, true],
  ['ORDERS_QUALITY', NOW, true],
  ['ORDERS_QUALITY', NOW + 1, false],
  ['OTHER', false, true],
  ['OTHER', true, false],
])('%s with %s stored is shown: %s', async (key, value, isShown) => {
  stored.set(key, value)
  await show(survey(key))
  expect(Boolean(shownText())).toBe(isShown)
})

// The failed read is swallowed and the phase stays 'waiting', which draws nothing.
test('a store that cannot be read shows no survey', async () => {
  jest.spyOn(StorageService, 'get').mockRejectedValue(new Error('Disk'))
  await show(survey('OTHER'))
  expect(shownText()).toBeUndefined()
})

test('an answer is reported once and thanked for, and then the survey goes for 28 days', async () => {
  const events = recordEvents()
  await show(survey('ORDERS_QUALITY'))
  // Both taps come within one act, before the thanks are drawn, so the second still finds its
  // button and only the survey's own flag stops it.
  act(() => {
    choose('POSITIVE')
    choose('POSITIVE')
  })
  expect(shownText()).toBe('Спасибо за отзыв!')
  expect(events.paramsOf('FeedbackFormSubmited')).toMatchObject([
    {feedback_subject: 'ORDERS_QUALITY', feedback_answer: '1'},
  ])

  await pass(5000)
  // The 28 days count from the end of the thanks, not from the tap.
  expect([shownText(), stored.get('ORDERS_QUALITY')]).toEqual([undefined, NOW + 5000 + 28 * DAY])
})

test('an option without a value sends nothing, and is remembered though its row is gone', async () => {
  const events = recordEvents()
  const {unmount} = await show(survey('OTHER'))
  choose('LIKE')
  // The timer belongs to the survey and not to its row, so it still runs out and stores the
  // answer.
  unmount()
  await pass(5000)
  expect([events.names(), stored.get('OTHER')]).toEqual([[], true])
})

test('an option with a form is reported once, and keeps the question until the form closes', async () => {
  const events = recordEvents()
  await show(survey('OTHER'))
  act(() => {
    choose('NEGATIVE')
    choose('NEGATIVE')
  })
  await pass(5000)
  expect(events.names()).toEqual(['FeedbackFormSubmited'])
  const [form] = openKeForm.mock.lastCall
  expect([form.type, form.refId, shownText()]).toEqual(['WHY', '123456', 'Подходят ли заказы?'])

  // With a form no timer is set: only its closing hides the question and stores the answer.
  act(() => form.onCloseCallback())
  expect([shownText(), stored.get('OTHER')]).toEqual([undefined, true])
})

test('a survey that was seen stays on this board when its row comes back, and pauses from the next', async () => {
  const record = survey('ORDERS_QUALITY')
  ;(await show(record)).unmount()
  rememberSurveySeen(record.surveyKey)
  // The phase is still 'asking' from the first mount, so the pause that has just been stored isn't
  // looked up.
  const {unmount} = await show(record)
  expect(shownText()).toBeDefined()
  unmount()

  await show(survey('ORDERS_QUALITY'))
  expect([shownText(), stored.get('ORDERS_QUALITY')]).toEqual([undefined, NOW + 14 * DAY])
})
