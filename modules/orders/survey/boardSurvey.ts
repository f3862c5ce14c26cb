import type {FormDescriptor} from '@vandro/ke-common/store/shutters'
import {noop} from '@vandro/utils'
import {atom, getDefaultStore} from 'jotai'
import {OrdersBoardAnalytics, type RowDetails, type SurveyOption} from '~/entities/ke-orders-entity'
import {layoutAnimation} from '~/platform/layoutAnimation'
import {isSurveyDue, rememberSurveyAnswered} from './surveyMemory'

export type SurveyRecord = RowDetails['survey']

export type OpenKeForm = (form: FormDescriptor) => void

const THANKS_MS = 5000

/** Options of other types send no answer. */
const ANSWERS: Record<string, string> = {NEGATIVE: '-1', MANY: '-1', NEUTRAL: '0', POSITIVE: '1', SINGLE: '1'}

const surveys = new WeakMap<SurveyRecord, ReturnType<typeof createSurvey>>()

/**
 * A survey lives as long as its record, that is until the next board, and not as long as its row: the row of one
 * that was seen and scrolled away would find it paused on its return, and vanish under the finger.
 */
export function surveyOf(record: SurveyRecord) {
  const survey = surveys.get(record) ?? createSurvey(record.surveyKey ?? '')
  surveys.set(record, survey)
  return survey
}

function createSurvey(surveyKey: string) {
  const phaseAtom = atom<'waiting' | 'asking' | 'thanking' | 'hidden'>('waiting')
  // The server wants a reference with a form's answer. A survey has no id, so it gets the digits of the time that change.
  const refId = String(Date.now()).slice(7)
  const {get, set} = getDefaultStore()
  let isAnswered = false

  function start() {
    if (get(phaseAtom) !== 'waiting') return
    isSurveyDue(surveyKey).then(isDue => set(phaseAtom, isDue ? 'asking' : 'hidden'), noop)
  }

  function finish() {
    layoutAnimation.animateNext()
    set(phaseAtom, 'hidden')
    rememberSurveyAnswered(surveyKey)
  }

  function answer({type, formId}: SurveyOption, openKeForm: OpenKeForm) {
    // Two taps can come before the thanks or the form are drawn.
    if (isAnswered) return
    isAnswered = true
    reportAnswer(surveyKey, ANSWERS[type ?? ''])
    if (formId) return openKeForm({type: formId, refId, onCloseCallback: finish})
    set(phaseAtom, 'thanking')
    setTimeout(finish, THANKS_MS)
  }

  return {phaseAtom, start, answer}
}

function reportAnswer(surveyKey: string, answer?: string) {
  if (!answer) return
  OrdersBoardAnalytics.FeedbackFormSubmitted({
    feedback_subject: surveyKey,
    feedback_place: 'board',
    feedback_step: 1,
    feedback_question: 'score',
    feedback_answer: answer,
  })
}
