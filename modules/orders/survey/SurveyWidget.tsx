/*
 * Draws a survey by its phase: nothing, the question with its options, or the thanks. The phase
 * lives in the survey kept for the record, which this row starts on mounting and passes the taps
 * to.
 */
import {useAtomValue} from 'jotai'
import {memo, useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {SurveyCompletedData, SurveyWidgetBody} from '~/entities/survey'
import {BOARD_ITEMS_MARGIN} from '../snippet/body/layout'
import {type OpenKeForm, type SurveyRecord, surveyOf} from './boardSurvey'

interface Props {
  data: SurveyRecord
  openKeForm: OpenKeForm
}

/** A question between the orders, answered with one tap. */
export const SurveyWidget = memo(function SurveyWidget({data, openKeForm}: Props) {
  const survey = surveyOf(data)
  const phase = useAtomValue(survey.phaseAtom)
  // A row that mounts again calls this again, which does nothing once the phase has left
  // 'waiting'.
  useEffect(() => survey.start(), [survey])

  // While 'waiting' the store hasn't yet told whether the survey is due.
  if (phase === 'waiting' || phase === 'hidden' || data.options.length === 0) return null
  const options = data.options.map(option => ({...option, onPress: () => survey.answer(option, openKeForm)}))
  return (
    <View style={styles.row}>
      {phase === 'thanking' ? (
        <SurveyWidgetBody data={SurveyCompletedData} isCompletedMode />
      ) : (
        <SurveyWidgetBody data={{title: data.title, options}} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({row: {marginBottom: BOARD_ITEMS_MARGIN}})
