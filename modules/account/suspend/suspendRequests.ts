import {sendEvents} from '@vandro/analytics/events/analyticsServices'
import {measure, PerfKeysSuspension} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {logOutAdapter} from '@vandro/ke-common/store/appActions'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {loadProfile, SettingsProfileService, SuspendProfileResponseResult} from '~/entities/ke-profile-entity'
import {SmsPinAnalytics} from '../smsPin/SmsPinAnalytics'
import {SuspendOrDeleteProfileAnalytics as analytics} from './SuspendOrDeleteProfileAnalytics'
import type {Answers} from './stepDescription'

const getSuspensionAndDeleteInfo = apiV2RequestCreator('getSuspensionAndDeleteInfo')
const sendDeletion = apiV2RequestCreator('deleteProfile')

export const requestDeleteProfile = apiV2RequestCreator('requestDeleteProfile')

export async function loadStep(answers: Answers) {
  const step = await measure(PerfKeysSuspension.GetSuspensionAndDeleteInfo, () =>
    getSuspensionAndDeleteInfo(answers),
  )
  if (!step) throw new Error('The answer describes no step')
  return step
}

/**
 * Resolves to the server's refusal, or else replaces the whole navigation: also when the screen was left meanwhile,
 * for the profile is off by then. Rejects when there is no answer.
 */
type FinalAction = AppThunk<Promise<{message?: string} | undefined>>

export const suspendProfile =
  (prep_id: string, comment: string): FinalAction =>
  async dispatch => {
    const removal = {profile_remove_type: 'suspend', prep_id} as const
    const isSameAccount = watchAccount()
    analytics.ProfileRemoveConfirm(removal)
    const answer = await SettingsProfileService.suspendProfile(comment)
    if (answer?.result === SuspendProfileResponseResult.ERROR) return answer

    analytics.ProfileRemoveSuccess(removal)
    await sendEvents()
    if (!isSameAccount()) return
    void dispatch(loadProfile({withScreen: false}))
    rkeNavigation.goTo(NAVIGATION.SuspendedProfileStack)
  }

export const deleteProfile =
  (prep_id: string, data: {pin?: string; reason?: string}): FinalAction =>
  async dispatch => {
    const removal = {profile_remove_type: 'delete', prep_id} as const
    const pinPage = {current_page: 'profile_remove', prep_id} as const
    const isSameAccount = watchAccount()
    if (data.pin) SmsPinAnalytics.SmsVerificationSubmit(pinPage)
    analytics.ProfileRemoveConfirm(removal)
    const answer = await measure(PerfKeysSuspension.DeleteProfile, () => sendDeletion(data))
    if (answer?.result !== SuspendProfileResponseResult.OK) return answer ?? {}

    if (data.pin) SmsPinAnalytics.SmsVerificationSuccess(pinPage)
    analytics.ProfileRemoveSuccess(removal)
    // The events need the session.
    await sendEvents()
    if (!isSameAccount()) return
    dispatch(logOutAdapter())
    rkeNavigation.goTo(NAVIGATION.AuthStack)
  }
