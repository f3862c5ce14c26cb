import {$$_startPerf, $$_stopPerf, PerfKeysProfile} from '@vandro/analytics/performance'
import {needAuth} from '@vandro/ke-common/store/appActions'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {getDefaultStore} from 'jotai'
import {askAnew} from '~/platform/http/underWay'
import {PROFILE_SUSPENDED_STATUS} from './ProfileRecord'
import {profileAtom, profileHeadInfoAtom, profileScreenAtom} from './profileAtoms'
import {ProfileWantsStatuses} from './profileCodes'
import {fetchProfile, fetchProfileScreen, ProfileHeadInfoService} from './profileRequests'
import {takeOverProfile} from './storedProfile'

/** The number of the last load that began, and of the loads whose answers the atoms hold. */
const loads = {begun: 0, inRecord: 0, inScreen: 0}

/**
 * Loads the profile with its head and, unless told otherwise, with what the profile tab draws. Never fails. A silent one,
 * for which the specialist has done nothing, doesn't ask for another try either.
 */
export const loadProfile =
  ({withScreen = true, isSilent = false} = {}): AppThunk<Promise<void>> =>
  async dispatch => {
    $$_startPerf(PerfKeysProfile.CompleteLoad)
    try {
      if (await AuthTokenService.getAccessToken()) await load(withScreen)
      else dispatch(needAuth())
    } catch (error) {
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_PROFILE]}, 'Не удалось загрузить профиль')
      if (!isSilent) dispatch(showReloadAlert(error, () => void dispatch(loadProfile())))
    }
    $$_stopPerf(PerfKeysProfile.CompleteLoad)
  }

/** For a suspended profile. Support or another phone may have restored it since the load that is under way began. */
export const lookForRestore = (): AppThunk<Promise<void>> => dispatch => {
  askAnew()
  return dispatch(loadProfile({withScreen: false, isSilent: true}))
}

/**
 * The server has just suspended or restored the profile. The next start knows it too, even if no load succeeds until then,
 * and the loads that left before are out of date.
 */
export function noteSuspension(isSuspended: boolean) {
  loads.inRecord = ++loads.begun
  const profile = getDefaultStore().get(profileAtom)
  if (!profile) return
  // What else a restored profile's status says comes with the next load.
  const status = isSuspended
    ? {activ: PROFILE_SUSPENDED_STATUS, wants: ProfileWantsStatuses.CANT_CHANGE}
    : undefined
  takeOverProfile({...profile, status})
}

async function load(withScreen: boolean) {
  const number = ++loads.begun
  $$_startPerf(PerfKeysProfile.Request)
  const [screen, profile, headInfo] = await Promise.all([
    withScreen ? fetchProfileScreen() : null,
    fetchProfile(),
    ProfileHeadInfoService.getProfileInfo(),
  ])
  $$_stopPerf(PerfKeysProfile.Request)

  $$_startPerf(PerfKeysProfile.Dispatch)
  const atoms = getDefaultStore()
  // The sections are counted apart: a newer load may have gone without them.
  if (screen && number > loads.inScreen) {
    loads.inScreen = number
    atoms.set(profileScreenAtom, screen)
  }
  // A slow answer from before a payment must not put the old balance back.
  if (number > loads.inRecord) {
    loads.inRecord = number
    takeOverProfile(profile)
    if (!headInfo?.me) throw new Error('The head of the profile came without a user')
    atoms.set(profileHeadInfoAtom, headInfo.me.profile ?? null)
  }
  $$_stopPerf(PerfKeysProfile.Dispatch)
}
