/*
 * Shows how many recommended orders came, as a ring with texts. The counter is a plain card, while
 * the summary is a card that opens a sheet with a larger ring, the period and, if the server sends
 * a form, a question about the orders. Both take the numbers straight from the server's data and
 * fill no gaps except in what they report. The answer to the question is remembered in storage
 * under a key made from the start of the subscription, so another period asks anew.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useMount} from '@vandro/hooks'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import type * as Schema from '@vandro/network/schema.generated'
import {noop} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {Pressable, StyleSheet, useWindowDimensions, View} from 'react-native'
import {SurveyCompletedData, SurveyWidgetBody} from '~/entities/survey'
import {Button, MicroBottomSheetAsModal, Typography, useModalSheet} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {Card, Row} from '../pageParts'
import {AutoSelectionCircleDiagram} from './AutoSelectionCircleDiagram'
import {reportShown} from './autoSelectionAnalytics'
import {preparePeriodString} from './figures'

const SUMMARY = 'Итоги рекомендаций'
const FEEDBACK = {feedback_place: SUMMARY, feedback_subject: 'Как вам заказы по рекомендации?'}
/**
 * Turns the type of an option into the score that is reported. A type that is not listed here, or
 * is null, is reported as '0'.
 */
const SCORES: Record<string, string> = {NEGATIVE: '-1', POSITIVE: '1'}
/**
 * The sheet has a fixed height: in a window 800 high it takes 640, however little it holds.
 */
const SHEET_SHARE_OF_SCREEN = 0.8

/** Of the running subscription. */
export function AutoSelectionOrdersCounter({data}: {data: Schema.AutoSelectionOrdersCounter}) {
  // Reported on mount and again whenever data is a new object, even if the count in it is the
  // same. A missing count is sent as an empty string.
  useEffect(() => reportShown('Заказы по рекомендациям', data.currentOrdersNumber ?? ''), [data])
  return (
    <Card>
      <Row>
        <AutoSelectionCircleDiagram
          value={data.currentOrdersNumber}
          total={data.totalOrdersNumber}
          size={68}
          fontSize={32}
          borderWidth={4}
        />
        <View style={styles.wide}>
          <Typography font="HeadingS">{data.title}</Typography>
          <Typography font="BodyMCompact" color="g450">
            {data.subtitle}
          </Typography>
        </View>
      </Row>
    </Card>
  )
}

/** Of the subscription before. */
export function AutoSelectionSummaryBlock({summary}: {summary: Schema.AutoSelectionSummary}) {
  const {previewTitle, previewSubtitle, modalTitle, modalDescription, buttonLabel, feedbackForm} = summary
  const sheet = useModalSheet()
  const height = useWindowDimensions().height * SHEET_SHARE_OF_SCREEN
  // A text with neither placeholder comes back as it is, so the dates matter only where the
  // server's text asks for them.
  const withPeriod = (text: string) =>
    preparePeriodString(text, summary.subscriptionStart ?? 0, summary.subscriptionEnd ?? 0)

  // Counts openings of the sheet, not renders of the card. Closing runs the effect too, but it
  // returns at once, and the next opening is reported again. The form has an event of its own
  // because not every summary brings one.
  useEffect(() => {
    if (!sheet.isVisible) return
    reportShown(SUMMARY, summary.currentOrdersNumber ?? '')
    if (summary.feedbackForm) CommonAnalytics.FeedbackFormShown(FEEDBACK)
  }, [sheet.isVisible, summary])

  return (
    <>
      <Pressable role="button" onPress={sheet.open}>
        <Card style={styles.tight}>
          <Row>
            <Typography font="HeadingS" style={styles.wide}>
              {previewTitle}
            </Typography>
            <Icon24ChevronRight />
          </Row>
          {!!previewSubtitle && (
            <Typography font="BodyMCompact" color="g450">
              {withPeriod(previewSubtitle)}
            </Typography>
          )}
        </Card>
      </Pressable>
      <MicroBottomSheetAsModal {...sheet.props} type="contentHeight" contentContainerStyle={{height}}>
        <ScrollingSheetBody
          buttons={
            !!buttonLabel && (
              <Button variant="primaryDark" onPress={sheet.close}>
                {buttonLabel}
              </Button>
            )
          }
        >
          <View style={styles.ring}>
            <AutoSelectionCircleDiagram
              value={summary.currentOrdersNumber}
              total={summary.totalOrdersNumber}
              size={108}
              fontSize={48}
              borderWidth={6}
            />
          </View>
          {!!modalTitle && (
            <Typography font="HeadingM" style={styles.centred}>
              {withPeriod(modalTitle)}
            </Typography>
          )}
          <Typography font="BodyL" style={styles.centred}>
            {modalDescription}
          </Typography>
          {!!feedbackForm && (
            <Feedback
              form={feedbackForm}
              storageKey={`AUTO_SELECTION_FEEDBACK_FROM_COMPLETED${summary.subscriptionStart}`}
            />
          )}
        </ScrollingSheetBody>
      </MicroBottomSheetAsModal>
    </>
  )
}

/** Asked once for each subscription. */
function Feedback({form, storageKey}: {form: Schema.AutoSelectionFeedbackForm; storageKey: string}) {
  // Has three states: undefined until the store has answered, then false to ask or true to thank.
  const [isAnswered, setIsAnswered] = useState<boolean>()
  // Only a stored true counts as an answer. If the read fails the state stays undefined, and the
  // question is not asked at all.
  useMount(() => void StorageService.get(storageKey).then(mark => setIsAnswered(mark === true), noop))

  function answer(type?: string | null) {
    CommonAnalytics.FeedbackFormSubmitted({
      ...FEEDBACK,
      feedback_step: 1,
      feedback_question: 'score',
      feedback_answer: SCORES[type ?? ''] ?? '0',
    })
    // Set before the write and whatever its outcome, so the thanks replace the question at once
    // and a second option can't be pressed. If the write fails, a later mount asks again.
    setIsAnswered(true)
    StorageService.set(storageKey, true).catch(noop)
  }

  // Must precede the next check: undefined is falsy too, and would let the question flash up for
  // someone who has already answered it.
  if (isAnswered === undefined) return null
  if (isAnswered) return <SurveyWidgetBody data={SurveyCompletedData} darkContainerMode isCompletedMode />
  const options = form.options?.map(option => ({...option, onPress: () => answer(option.type)}))
  return <SurveyWidgetBody data={{title: form.title, options}} darkContainerMode />
}

const styles = StyleSheet.create({
  wide: {flex: 1},
  tight: {gap: 4},
  ring: {alignItems: 'center'},
  centred: {textAlign: 'center'},
})
