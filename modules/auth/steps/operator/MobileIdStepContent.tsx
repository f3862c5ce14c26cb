/*
 * Announces the operator's push and offers two ways around it, an SMS or another number. Two steps
 * share it: MobileIdStep passes its props through, while MobileIdNotificationStep passes none, and
 * then both buttons stay disabled for want of a handler.
 */
import {formatPhoneBase, NBSP} from '@vandro/utils'
import {View} from 'react-native'
import type {MobileIdStepProps} from '~/libs/auth-widget'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {StepContent} from '../../layout/StepContent'
import {getResendDelayText} from '../getResendDelayText'
import {BlueButton} from './BlueButton'
import {SimPushPicture} from './SimPushPicture'

type Props = Partial<
  Pick<MobileIdStepProps, 'resendDelay' | 'phoneNumber' | 'onSkipStep' | 'onChangePhoneNumber'>
>

export function MobileIdStepContent({resendDelay, phoneNumber, onSkipStep, onChangePhoneNumber}: Props) {
  const styles = useStyleSheet(styleSheet)
  // An unknown delay isn't a finished one. With 30 the label counts down and the button is
  // disabled, and with 0 it can be pressed. With undefined the label shows no countdown either,
  // yet the button stays disabled.
  const isSmsAllowed = resendDelay !== undefined && resendDelay <= 0
  return (
    <>
      <StepContent centered>
        <SimPushPicture />
        <Typography font="HeadingM" style={styles.text}>
          Скоро придёт уведомление
        </Typography>
        <Typography font="BodyM" color="g450" style={styles.text}>
          Нажмите кнопку «Принять» для продолжения входа или регистрации
        </Typography>
      </StepContent>
      <View>
        <BlueButton
          text={getResendDelayText(resendDelay ?? 0, true)}
          onPress={isSmsAllowed ? onSkipStep : undefined}
        />
        <BlueButton
          text={phoneNumber ? `Изменить номер${NBSP}${formatPhoneBase(phoneNumber)}` : 'Изменить номер'}
          onPress={phoneNumber ? onChangePhoneNumber : undefined}
        />
      </View>
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  text: {marginTop: spaces[3], textAlign: 'center'},
}))
