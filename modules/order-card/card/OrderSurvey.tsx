import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {noop} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {OrdersBoardAnalytics, useOrderSuitabilitySurveyByOrderIdQuery} from '~/entities/ke-orders-entity'
import {SurveyCompletedData, SurveyWidgetBody} from '~/entities/survey'
import {ViewportEntry} from '~/platform/viewportTracker'
import {openOrderForm} from '../openOrderForm'

/** The key of the stored list of orders whose survey was answered. */
const SURVEY_PASSED_ORDERS = 'SURVEY_PASSED_ORDERS'

async function isStillToAsk(orderId: string) {
  const passed = (await StorageService.get(SURVEY_PASSED_ORDERS)) ?? []
  return Array.isArray(passed) && !passed.includes(orderId)
}

async function recordAnswer(orderId: string) {
  const passed = await StorageService.get(SURVEY_PASSED_ORDERS)
  await StorageService.set(SURVEY_PASSED_ORDERS, Array.isArray(passed) ? [...passed, orderId] : [orderId])
}

/** Asks whether the order suits the specialist, until that has been answered once. */
export function OrderSurvey({orderId}: {orderId: string}) {
  const dispatch = useAppDispatch()
  const survey = useOrderSuitabilitySurveyByOrderIdQuery({orderId}).data?.orderSuitabilitySurveyByOrderId
  const [mayShow, setMayShow] = useState(false)
  const [isCompleted, setIsCompleted] = useState(false)
  // With something that is no list the survey stays hidden: it may have been answered.
  useEffect(() => void isStillToAsk(orderId).then(setMayShow, noop), [orderId])
  if (!mayShow || !survey) return null

  const about = {feedback_subject: 'order quality', feedback_place: 'order', order_id: orderId}

  function complete(feedback_answer: '1' | '-1') {
    OrdersBoardAnalytics.FeedbackFormSubmitted({
      ...about,
      feedback_step: 1,
      feedback_question: 'score',
      feedback_answer,
    })
    setIsCompleted(true)
    // Unrecorded, the question is merely asked again.
    recordAnswer(orderId).catch(noop)
  }

  const options = survey.options?.map(({type, title, formId}) => ({
    type,
    title,
    onPress() {
      if (type === 'LIKE') complete('1')
      if (type === 'DISLIKE' && formId) dispatch(openOrderForm(formId, orderId, () => complete('-1')))
    },
  }))

  return (
    <ViewportEntry onEnter={isFirst => isFirst && OrdersBoardAnalytics.FeedbackFormShown(about)}>
      <SurveyWidgetBody
        data={isCompleted ? SurveyCompletedData : {title: survey.title, options}}
        isCompletedMode={isCompleted}
      />
    </ViewportEntry>
  )
}
