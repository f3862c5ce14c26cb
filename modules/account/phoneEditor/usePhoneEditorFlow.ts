import {useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import type {PinActionResult} from '@vandro/network/schema.generated'
import {formatPhoneBase} from '@vandro/utils'
import {getDefaultStore, useSetAtom} from 'jotai'
import {useState} from 'react'
import {fetchProfile} from '~/entities/ke-profile-entity'
import {
  changePhoneAtom,
  NO_PHONE,
  requestCodeAtom,
  smsPinErrorAtom,
  smsPinFailureAtom,
  validateOldPhoneAtom,
} from '../smsPin/pinActions'
import {PhoneEditorAnalytics, SmsPinAnalytics, type SmsPinPage} from '../smsPin/SmsPinAnalytics'
import {useOfferRetry} from '../useOfferRetry'

/** In this order, and never back. */
type Step = {name: 'notice' | 'oldCode' | 'newNumber'} | {name: 'newCode'; phone: string}

/** The moves of a phone change. The server changes the phone only with the last one, which carries both codes. */
export function usePhoneEditorFlow({onChangePhoneSuccessfully}: {onChangePhoneSuccessfully(): void}) {
  const requestCode = useSetAtom(requestCodeAtom)
  const validateOldPhone = useSetAtom(validateOldPhoneAtom)
  const changePhone = useSetAtom(changePhoneAtom)
  const setError = useSetAtom(smsPinErrorAtom)
  const offer = useOfferRetry()
  const offerRetry = (retry: () => void) => offer(getDefaultStore().get(smsPinFailureAtom), retry)
  const [step, setStep] = useState<Step>({name: 'notice'})
  // A profile without a phone has none.
  const [oldPin, setOldPin] = useState<number>()

  const [requestVerifyCode, isInitialLoading] = useWriteOnce(async (): Promise<void> => {
    const result = await requestCode({action: 'ValidateOldPhone'})
    if (!result) return offerRetry(requestVerifyCode)
    const hasNoPhone = !result.success && result.errorCode === NO_PHONE
    if (hasNoPhone) setError(null)
    setStep({name: hasNoPhone ? 'newNumber' : 'oldCode'})
  })

  const [verifyCode] = useWriteOnce(async (text: string): Promise<void> => {
    const pin = Number(text)
    const result = await reportCheck('change_phone_old', () => validateOldPhone({pin}))
    if (!result) return offerRetry(() => verifyCode(text))
    if (!result.success) return
    setOldPin(pin)
    setStep({name: 'newNumber'})
  })

  const [requestNewPhoneAttemptingPin] = useWriteOnce(async (phone: string): Promise<void> => {
    const result = await requestCode({action: 'ChangePhone', phone})
    if (!result) offerRetry(() => requestNewPhoneAttemptingPin(phone))
    // The field may have been edited meanwhile: the code belongs to the number that it went to.
    else if (result.success) setStep({name: 'newCode', phone})
    else if (result.message)
      PhoneEditorAnalytics.SmsVerificationPhoneError({
        current_page: 'change_phone_new',
        error_message: result.message,
      })
  })

  const [attemptNewPhonePin, isChangingPhone] = useRetriedSave(async (text: string, newPhone: string) => {
    const account = watchAccount()
    const change = () => changePhone({oldPin, newPin: Number(text), newPhone})
    const result = await reportCheck('change_phone_new', change)
    if (!account.isCurrent() || result?.success === false) return
    if (!result && !(await isPhoneOfProfile(newPhone))) throw new Error('The phone has not been changed')
    onChangePhoneSuccessfully()
  }, 'phone')

  return {
    step,
    isInitialLoading,
    isChangingPhone,
    requestVerifyCode,
    verifyCode,
    requestNewPhoneAttemptingPin,
    attemptNewPhonePin,
  }
}

/** Tells after a change without an answer whether only the answer was lost. */
const isPhoneOfProfile = (phone: string) =>
  fetchProfile().then(
    profile => formatPhoneBase(profile.phone ?? '') === formatPhoneBase(phone),
    () => false,
  )

/** Has a code checked, and reports how that went. A refusal is reported twice: by `SmsPin` too, once it is shown. */
async function reportCheck(
  current_page: SmsPinPage['current_page'],
  check: () => Promise<PinActionResult | undefined>,
) {
  SmsPinAnalytics.SmsVerificationSubmit({current_page})
  const result = await check()
  if (result?.success) SmsPinAnalytics.SmsVerificationSuccess({current_page})
  else if (result?.message)
    SmsPinAnalytics.SmsVerificationError({current_page, error_message: result.message})
  return result
}
