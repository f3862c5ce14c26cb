/*
 * Takes the code from the keyboard or from the SMS retriever and submits it. Both ways go through
 * the same `enter` of usePinCode, which sends the code once it is whole. The outcome comes back as
 * `errors`: any errors shake the boxes, a wrong code also vibrates and brings the focus back, and
 * the others are told in a toast. From here the same code can be sent again, or a new one asked
 * for.
 */
import {NBSP} from '@vandro/utils'
import {useSMSRetriever} from '@vandro/utils-rn'
import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'
import type {PinStepProps} from '~/libs/auth-widget'
import {keyboard} from '~/platform/keyboard'
import {textField} from '~/platform/textField'
import {Button, Typography, useShakeAnimation, Vibro} from '~/shared/ui/uikit'
import {ButtonsContainer} from '../../layout/ButtonsContainer'
import {StepContent} from '../../layout/StepContent'
import {Title} from '../../layout/Title'
import {joinMessages, useErrorManager} from '../useErrorManager'
import {useFieldFocus} from '../useFieldFocus'
import {PinField} from './PinField'
import {ResendLine} from './ResendLine'
import {usePinCode} from './usePinCode'

/**
 * Counted from the moment useFieldFocus is called back after the interactions, not from the mount.
 */
const FOCUS_DELAY_MS = 200

/**
 * The resend line needs both optional props; if either is missing, the line is left out.
 */
type Props = Pick<PinStepProps, 'phoneNumber' | 'onSubmit' | 'isLoading' | 'errors'> &
  Partial<Pick<PinStepProps, 'resendDelay' | 'onResend'>>

/**
 * One such error among several is enough to turn the toast off for the whole answer.
 */
const isWrongCode = (errors: Props['errors']) => errors.some(({code}) => code === 'BAD_PINCODE')

export function PinStepContent({phoneNumber, onSubmit, isLoading, errors, resendDelay, onResend}: Props) {
  const field = useFieldFocus(FOCUS_DELAY_MS)
  const {code, enter, isRefused, isUnchecked} = usePinCode(onSubmit, errors)
  const retriever = useSMSRetriever({
    onSuccess(smsCode) {
      // An empty result must not reach `enter`, which would wipe the digits typed so far.
      if (!smsCode) return
      void enter(smsCode)
      keyboard.dismiss()
    },
  })

  const {translateX, rotateY, shake} = useShakeAnimation()
  // Reads the shared values on the UI thread, so the shake moves the boxes without rendering the
  // step again.
  const shaking = useAnimatedStyle(() => ({
    transform: [{translateX: translateX.value}, {rotateY: `${rotateY.value}deg`}],
  }))
  useErrorManager(errors, !isWrongCode(errors), shake)
  // Depends on the identity of `errors`: a second refusal in a new array vibrates again, even if
  // its content is the same.
  useEffect(() => {
    if (!isWrongCode(errors)) return
    Vibro.play('error')
    textField.focus(field.current)
  }, [errors, field])

  // Emptying the code also ends the refusal: '' differs from the submitted code, so the red and
  // the message go without waiting for an answer.
  function resend() {
    void onResend?.()
    retriever.reset()
    void enter('')
  }

  // The login button appears where an answer failed without blaming the code. It sends the same
  // digits again without retyping, which `enter` allows because the earlier request is over. While
  // a request runs, the marks of the previous answer stay hidden.
  return (
    <>
      <StepContent>
        <Title text="Код подтверждения" center />
        <Animated.View style={shaking}>
          <PinField
            field={field}
            code={code}
            invalid={isRefused && !isLoading}
            isLoading={isLoading}
            onChange={enter}
          />
        </Animated.View>
        {isRefused && !isLoading && isWrongCode(errors) && (
          <Typography font="BodyM" color="error500" style={styles.refusal}>
            {joinMessages(errors)}
          </Typography>
        )}
        <Typography font="BodyM" color="g450" style={styles.hint}>
          {`Отправили код на${NBSP}номер \n${phoneNumber}. Обычно СМС \nприходит в${NBSP}течение минуты.`}
        </Typography>
      </StepContent>
      <ButtonsContainer>
        {isUnchecked && !isLoading && (
          <Button variant="primaryDark" onPress={() => enter(code)}>
            Войти
          </Button>
        )}
        {resendDelay !== undefined && onResend && (
          <ResendLine secondsLeft={resendDelay} isLoading={isLoading} onPress={resend} />
        )}
      </ButtonsContainer>
    </>
  )
}

const styles = StyleSheet.create({
  hint: {textAlign: 'center'},
  refusal: {textAlign: 'center', marginBottom: 12},
})
