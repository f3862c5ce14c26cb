import {useCountdownTimer, useMount} from '@vandro/hooks'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {formatPhoneBase, obscurePhone, pinOnly} from '@vandro/utils'
import {useSMSRetriever} from '@vandro/utils-rn'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {type InputHandle, NativeButton, NativeTouchableType} from '~/shared/ui/uikit-rke'
import {LostAccessLink, StepColumn, StepField} from './parts'
import {SmsPinAnalytics, type SmsPinPage} from './SmsPinAnalytics'

const PIN_LENGTH = 4
const RESEND_AFTER_SECONDS = 59
const RESEND_LABEL = 'Отправить код ещё раз'

interface Props {
  /** Where the code went. */
  phone: string
  isChecking: boolean
  error?: string | null
  analyticsCurrentPage: SmsPinPage['current_page']
  prepId?: string
  /** For a number that the specialist has just typed: it is not masked, and can't have been lost. */
  fullDisplayPhone?: boolean
  onResendPin(): void
  onSubmit(pin: string): void
}

/** Takes a code from an SMS, and submits it as soon as it is complete. */
export function SmsPin(props: Props) {
  const {phone, isChecking, error, fullDisplayPhone, onResendPin, onSubmit} = props
  const page = {current_page: props.analyticsCurrentPage, prep_id: props.prepId}
  const field = useRef<InputHandle>(null)
  const [pin, setPin] = useState('')
  // The same code may be typed and read from the SMS before the next drawing.
  const latestPin = useRef('')
  const [shownError, setShownError] = useState<string | null>()

  useMount(() => {
    SmsPinAnalytics.SmsVerificationStart(page)
    field.current?.setInputFocused()
  })

  const showError = useEffectEvent((text?: string | null) => {
    setShownError(text)
    if (text) SmsPinAnalytics.SmsVerificationError({...page, error_message: text})
  })
  useEffect(() => showError(error), [error])

  // After a refusal it takes a new focus to empty the field.
  useEffect(() => {
    if (isChecking) field.current?.setInputBlur()
  }, [isChecking])

  function put(text: string) {
    latestPin.current = text
    setPin(text)
  }

  function change(text: string) {
    if (isChecking || text === latestPin.current) return
    put(text)
    setShownError(null)
    if (text.length === PIN_LENGTH) onSubmit(text)
  }

  function emptyRefusedPin() {
    if (shownError && pin.length === PIN_LENGTH) put('')
  }

  const retriever = useSMSRetriever({
    onSuccess: change,
    onError: ({type, message}) =>
      logger.warn(
        {tags: [DomainEnum.KE_CORE], message: `Error type: ${type}\n${message}`},
        'error while sms retrieve',
      ),
  })

  function resend() {
    SmsPinAnalytics.SmsVerificationResend(page)
    // A full field would take none of the new code's digits.
    put('')
    // After a failure it listens no more.
    retriever.reset()
    onResendPin()
  }

  const number = fullDisplayPhone ? formatPhoneBase(phone) : obscurePhone(phone)
  return (
    <StepColumn title="Введите код подтверждения" text={`На номер ${number} отправлен код подтверждения.`}>
      <StepField
        ref={field}
        testID="sms_pin_input"
        keyboardType="numeric"
        placeholder="••••"
        textFormatter={pinOnly}
        value={pin}
        disabled={isChecking}
        error={shownError}
        onChange={change}
        onFocus={emptyRefusedPin}
      />
      <ResendButton isBusy={isChecking} onPress={resend} />
      {!fullDisplayPhone && <LostAccessLink page={page} />}
    </StepColumn>
  )
}

function ResendButton({isBusy, onPress}: {isBusy: boolean; onPress(): void}) {
  const [codesSent, setCodesSent] = useState(1)
  const seconds = useCountdownTimer(RESEND_AFTER_SECONDS, codesSent)

  function press() {
    onPress()
    setCodesSent(codesSent + 1)
  }

  return (
    <NativeButton
      secondary
      testID="sms_pin_resend"
      type={NativeTouchableType.flat}
      text={seconds ? `${RESEND_LABEL} • ${seconds}` : RESEND_LABEL}
      disabled={!!seconds || isBusy}
      onPress={press}
    />
  )
}
