import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useEffect, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {PaymentMethodTypes} from '~/entities/payment'
import {Button, Popup} from '~/shared/ui/uikit'
import type {SaveQuestion} from './submitRule'

export const SAVE_QUESTIONS = {
  saveCard: {
    methodType: PaymentMethodTypes.NEW_CARD_CAN_SAVE,
    title: 'Привязать карту?',
    description: 'Не нужно будет каждый раз вводить длинный номер.',
  },
  saveSBP: {
    methodType: PaymentMethodTypes.SBP_CAN_SAVE,
    title: 'Сохранить способ оплаты?',
    description: 'Не нужно будет каждый раз подтверждать операцию в банке.',
  },
}

const WIDGET = {widget_name: 'SavePaymentMethodModal', screen_name: 'Balance'}

interface Props {
  /** It is shown while there is one. */
  question?: SaveQuestion
  /** Once for each time that it is shown. */
  onAnswer(question: SaveQuestion, shouldSave: boolean): void
  onBackDropPress(): void
}

/** Asks whether a new card or bank account is to be kept. */
export function SavePaymentMethodModal({question, onAnswer, onBackDropPress}: Props) {
  // The question still takes taps while it slides away, and a second answer would pay again.
  const [shown, setShown] = useState(question)
  const isAwaited = useRef(false)
  if (question && question !== shown) setShown(question)

  useEffect(() => {
    isAwaited.current = !!question
    if (question) CommonAnalytics.Shown({...WIDGET, widget_state: SAVE_QUESTIONS[question].title})
  }, [question])

  if (!shown) return null

  const answer = (shouldSave: boolean) => () => {
    if (!isAwaited.current) return
    isAwaited.current = false
    CommonAnalytics.Interacted({...WIDGET, interaction_type: shouldSave ? 'Submit' : 'close'})
    onAnswer(shown, shouldSave)
  }

  return (
    <Popup
      visible={!!question}
      title={SAVE_QUESTIONS[shown].title}
      subtitle={SAVE_QUESTIONS[shown].description}
      insetsBottom
      onClose={onBackDropPress}
      buttons={
        <View style={styles.buttons}>
          <Button variant="secondary" style={styles.button} onPress={answer(false)}>
            Не сейчас
          </Button>
          <Button variant="primaryDark" style={styles.button} onPress={answer(true)}>
            Привязать
          </Button>
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({buttons: {flexDirection: 'row', gap: 8}, button: {flex: 1}})
