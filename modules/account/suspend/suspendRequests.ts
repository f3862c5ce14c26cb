import {sendEvents} from '@vandro/analytics/events/analyticsServices'
import {measure, PerfKeysSuspension} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {tiedToSession} from '@vandro/network/session/watchSession'
import {
  fetchProfile,
  getIsProfileSuspended,
  loadProfile,
  noteSuspension,
  SettingsProfileService,
  SuspendProfileResponseResult,
} from '~/entities/ke-profile-entity'
import {AuthService, leaveAccount} from '~/modules/auth'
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

interface FinalAnswer {
  result?: string
  message?: string
}

/** Without an answer the profile tells whether only that was lost. */
export async function askOrLook(
  send: () => Promise<FinalAnswer | undefined>,
  isDone: () => Promise<boolean>,
): Promise<FinalAnswer | undefined> {
  const look = tiedToSession(isDone)
  try {
    return await send()
  } catch (error) {
    if (await look().catch(() => false)) return {result: SuspendProfileResponseResult.OK}
    throw error
  }
}

const isSuspended = async () => getIsProfileSuspended(await fetchProfile())

export const isRestored = async () => !(await isSuspended())

const isDeleted = async () =>
  AuthService.isProfileDeleted(await retry(AuthService.getProfileMe, retryOnNetworkErrorDefaultConfig)())

/**
 * Resolves to the server's refusal, or else replaces the whole navigation: also when the screen was left meanwhile,
 * for the profile is off by then. Rejects when nothing tells that it has worked.
 */
type FinalAction = AppThunk<Promise<{message?: string} | undefined>>

export const suspendProfile =
  (prep_id: string, comment: string): FinalAction =>
  async dispatch => {
    const removal = {profile_remove_type: 'suspend', prep_id} as const
    const account = watchAccount()
    analytics.ProfileRemoveConfirm(removal)
    const answer = await askOrLook(() => SettingsProfileService.suspendProfile(comment), isSuspended)
    // A success needs no result, unlike that of a deletion.
    if (answer?.result === SuspendProfileResponseResult.ERROR) return answer

    analytics.ProfileRemoveSuccess(removal)
    await sendEvents()
    if (!account.isCurrent()) return
    noteSuspension(true)
    void dispatch(loadProfile({withScreen: false}))
  }

export const deleteProfile =
  (prep_id: string, data: {pin?: string; reason?: string}): FinalAction =>
  async dispatch => {
    const removal = {profile_remove_type: 'delete', prep_id} as const
    const pinPage = {current_page: 'profile_remove', prep_id} as const
    if (data.pin) SmsPinAnalytics.SmsVerificationSubmit(pinPage)
    analytics.ProfileRemoveConfirm(removal)
    const answer = await measure(PerfKeysSuspension.DeleteProfile, () =>
      askOrLook(() => sendDeletion(data), isDeleted),
    )
    if (answer?.result !== SuspendProfileResponseResult.OK) return answer ?? {}

    if (data.pin) SmsPinAnalytics.SmsVerificationSuccess(pinPage)
    analytics.ProfileRemoveSuccess(removal)
    await dispatch(leaveAccount())
  }
