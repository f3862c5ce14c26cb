/*
 * Takes a phone number and starts a login with it. A number that fills the mask goes to
 * useOfferedStrategies, and what that offers decides which buttons appear and can be pressed. A
 * press notes the choice, prepares the initial state and hands both to the widget's startStrategy
 * through a throttle. The auth type is shared through useAuthTypeState, from which Finish later
 * reads it to end the login.
 */
import {useThrottledCallback} from '@vandro/hooks'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {located} from '@vandro/utils'
import {useSMSRetriever} from '@vandro/utils-rn'
import {useAtom} from 'jotai'
import {useState} from 'react'
import {type StrategySelectorProps, useAvailableStrategies} from '~/libs/auth-widget'
import {PhoneInput} from '~/shared/ui/uikit'
import {AuthAnalytics} from '../../AuthAnalytics'
import {Headline} from '../../layout/Headline'
import {StepContent} from '../../layout/StepContent'
import {useAuthTypeState} from '../../useAuthTypeState'
import {useErrorManager} from '../useErrorManager'
import {useFieldFocus} from '../useFieldFocus'
import {InvisibleCaptcha} from './InvisibleCaptcha'
import {prepareInitialState} from './prepareInitialState'
import {type PhoneStrategy, StartButtons} from './StartButtons'
import {useOfferedStrategies} from './useOfferedStrategies'

const AUTH_PHONE_INPUT_LOCATOR = 'auth_phone_input'

const EMPTY_NUMBER = '+7'
/** Outlives the step, for whoever comes back from the code. */
const phoneNumberAtom = accountAtom(EMPTY_NUMBER)
/** The mask puts a space after the country's code. */
const isEmpty = (text: string) => text.trim() === EMPTY_NUMBER
/** Each start sends an SMS. */
const ONE_START_IN_MS = 3000

/** The first step: the phone number, and the ways in that it allows. */
export function StrategySelector(props: StrategySelectorProps) {
  const {startStrategy, isLoading, errors} = props
  const [phoneNumber, setPhoneNumber] = useAtom(phoneNumberAtom)
  const [isComplete, setComplete] = useState(false)
  const [lastChosen, setLastChosen] = useState<PhoneStrategy>()
  const {setAuthType} = useAuthTypeState()
  const {appHash} = useSMSRetriever()
  const field = useFieldFocus()
  const start = useThrottledCallback(startStrategy, ONE_START_IN_MS, [startStrategy])
  // An unfinished number goes in as undefined, so the hook sees only numbers that fill the mask.
  // The callback lets it take the focus off the field.
  const offered = useOfferedStrategies(isComplete ? phoneNumber : undefined, () => field.current?.blur())
  const hasMtsId = offered?.includes('mtsId') ?? false
  useAvailableStrategies(props)
  useErrorManager(errors)

  function changeNumber(text: string) {
    // Logs the moment when the field stops being empty: going from "+7" to "+7 9" counts, from "+7
    // 9" to "+7 91" doesn't. Emptying the field and typing again counts once more.
    if (isEmpty(phoneNumber) && !isEmpty(text)) AuthAnalytics.AuthLoginInput()
    setPhoneNumber(text)
  }

  async function choose(type: PhoneStrategy) {
    // Between a SIM push and an SMS the gateway chooses by itself.
    const phoneAuthType = offered?.includes('mtsMobileId') ? 'mobile_id' : 'phone'
    // This name serves the analytics and the shared auth type only. The widget gets 'phone' for
    // both 'mobile_id' and 'phone'.
    const authType = type === 'mtsId' ? 'mts' : phoneAuthType
    AuthAnalytics.AuthLoginSubmit('', authType, Number(hasMtsId))
    // Set before the await below, so that the right button is already known when the loading
    // begins and a spinner is due.
    setLastChosen(type)
    setAuthType(authType)

    const implementer = await prepareInitialState()
    // The hash goes along for the phone strategy alone: for 'mtsId' the condition is false, and
    // spreading false adds no field.
    start({
      type,
      initialState: {phoneNumber, implementer, ...(type === 'phone' && {smsRetrieverHash: appHash})},
    })
  }

  return (
    <>
      <StepContent>
        <Headline text="Ваш номер" />
        <PhoneInput
          ref={field}
          {...located(AUTH_PHONE_INPUT_LOCATOR, 'Ваш номер')}
          value={phoneNumber}
          // Unlike that of digits, this keyboard has the "+" of other countries.
          keyboardType="phone-pad"
          onChangeText={changeNumber}
          onMaskEndHandler={fillsMask => setComplete(fillsMask)}
        />
        <InvisibleCaptcha />
      </StepContent>
      <StartButtons
        isWaitingForNumber={!offered}
        isLoading={isLoading}
        hasMtsId={hasMtsId}
        lastChosen={lastChosen}
        onChoose={choose}
      />
    </>
  )
}
