/*
 * Draws the change of a phone one step at a time. The flow hook holds the current step and the
 * moves between steps, while the last refusal and the loading states come from atoms that the code
 * actions share. Each step hands its input to a move of the flow and shows what the atoms say
 * about it. When the last move succeeds, the profile is refreshed and the screen is left.
 */
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useGoBackIfCurrent} from '@vandro/rke-navigation'
import {SOMETHING_BROKE} from '@vandro/utils-rn/friendlyErrorAlert'
import {useAtomValue} from 'jotai'
import {useEffectEvent, useLayoutEffect} from 'react'
import {loadProfile, profileAtom, useProfileInfo} from '~/entities/ke-profile-entity'
import {BottomFrame, ScreenRoot} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator, GlobalStyles, KeyboardAvoidingView} from '~/shared/ui/uikit-rke'
import {
  smsPinErrorAtom,
  smsPinRequestLoadingStateAtom,
  smsPinValidatingLoadingStateAtom,
} from '../smsPin/pinActions'
import {SmsPin} from '../smsPin/SmsPin'
import {InputPhoneScreen, PinInfo} from './steps'
import {usePhoneEditorFlow} from './usePhoneEditorFlow'

export function PhoneEditorScreen() {
  const profile = useAtomValue(profileAtom)
  return (
    <ScreenRoot>
      <KeyboardAvoidingView behavior="padding">
        <BottomFrame style={GlobalStyles.flex1}>
          {profile && <Steps phone={profile.phone ?? ''} />}
        </BottomFrame>
      </KeyboardAvoidingView>
    </ScreenRoot>
  )
}

/**
 * Mounted only once the profile is there, since the phone is looked at for the notice a single
 * time, on mount.
 */
function Steps({phone}: {phone: string}) {
  const dispatch = useAppDispatch()
  const leave = useGoBackIfCurrent()
  const {refetchProfileInfo} = useProfileInfo()
  const refusal = useAtomValue(smsPinErrorAtom)
  // A refusal without a message still has to show as an error, so it gets the general title.
  // Without a refusal this is null.
  const error = refusal && (refusal.message || SOMETHING_BROKE.title)
  const isRequesting = useAtomValue(smsPinRequestLoadingStateAtom) === LoadingState.LOADING
  const isValidating = useAtomValue(smsPinValidatingLoadingStateAtom) === LoadingState.LOADING

  const {step, ...flow} = usePhoneEditorFlow({
    onChangePhoneSuccessfully() {
      // Neither refresh is awaited: both go on while the screen is being left.
      void refetchProfileInfo()
      void dispatch(loadProfile({withScreen: false}))
      leave()
    },
  })

  // A profile without a phone skips the notice, before it is painted.
  const skipNotice = useEffectEvent(() => {
    // If the server then refuses with NO_PHONE, the flow goes on to the new number, and the old
    // code stays undefined.
    if (!phone) flow.requestVerifyCode()
  })
  // The empty list ties this to the mount. A phone that changes with the refreshed profile must
  // not ask for another code.
  useLayoutEffect(() => skipNotice(), [])

  // Also when the old phone's code is asked for again: its step then begins anew.
  if (flow.isInitialLoading) return <CustomActivityIndicator />
  switch (step.name) {
    case 'notice':
      return <PinInfo phone={phone} onSubmit={flow.requestVerifyCode} />
    case 'oldCode':
      return (
        <SmsPin
          phone={phone}
          error={error}
          isChecking={isRequesting || isValidating}
          analyticsCurrentPage="change_phone_old"
          onResendPin={flow.requestVerifyCode}
          onSubmit={flow.verifyCode}
        />
      )
    // This step also unmounts the first SmsPin, so the one for the new code begins with an empty
    // field and its own countdown.
    case 'newNumber':
      return (
        <InputPhoneScreen
          isSmsPinRequesting={isRequesting}
          errorMessage={error}
          onSubmit={flow.requestNewPhoneAttemptingPin}
        />
      )
    // The number comes from the step and not from the profile: a resend and the final change must
    // both name the number that the code went to.
    case 'newCode':
      return (
        <SmsPin
          fullDisplayPhone
          phone={step.phone}
          error={error}
          isChecking={isRequesting || flow.isChangingPhone}
          analyticsCurrentPage="change_phone_new"
          onResendPin={() => flow.requestNewPhoneAttemptingPin(step.phone)}
          onSubmit={pin => flow.attemptNewPhonePin(pin, step.phone)}
        />
      )
  }
}
