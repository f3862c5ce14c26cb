// No screen reaches this: none shows the "about" screen's items.
import {PerfKeysGeneralInfo, PerfKeysGeoSettings} from '@vandro/analytics/performance'
import {accountAtom, createAttempts} from '@vandro/ke-common/account/accountState'
import {
  withErrorLogging,
  withJotaiLoadingIndicator,
  withPerformanceLogging,
  withThunkAfterAsync,
} from '@vandro/ke-common/actionWrappers'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {LogTags} from '@vandro/ke-logger'
import {atom, getDefaultStore} from 'jotai'
import type {ProfileItemsScreen} from './ProfileRecord'
import {ProfileService, SettingsProfileService} from './ProfileService'

/** The "about" screen, for code outside the query cache. */
export const profileScreenGeneralInfoAtom = accountAtom<ProfileItemsScreen | null>(null)

export const profileScreenGeneralInfoLoadingStateAtom = accountAtom<LoadingState>(LoadingState.UNKNOWN)

export const getGeneralInfoScreenItems = atom(get => get(profileScreenGeneralInfoAtom)?.items)

const loads = createAttempts()

const baseFetchGeneralInfo = () => async () => {
  const load = loads.begin()
  const screen = await ProfileService.fetchProfileGeneralInfo()
  if (load.isCurrent()) getDefaultStore().set(profileScreenGeneralInfoAtom, screen)
}

export const fetchGeneralInfo = withJotaiLoadingIndicator(profileScreenGeneralInfoLoadingStateAtom)(
  withPerformanceLogging(PerfKeysGeneralInfo.GetGeneralInfoScreenLoad)(
    withPerformanceLogging(PerfKeysGeneralInfo.GetGeneralInfoScreenRequest)(
      withErrorLogging(`${LogTags.GeneralInfo} fetchGeneralInfo error`)(baseFetchGeneralInfo),
    ),
  ),
)

const baseSaveProfileItem = (code: string, text: string) => () =>
  SettingsProfileService.saveProfileItem(code, text)

export const saveProfileItem = withThunkAfterAsync(fetchGeneralInfo())(
  withPerformanceLogging(PerfKeysGeoSettings.SaveGeneralInfoProfileItemLoad)(
    withPerformanceLogging(PerfKeysGeoSettings.SaveGeneralInfoProfileItemRequest)(
      withErrorLogging(`${LogTags.GeneralInfo} saveProfileItem error`)(baseSaveProfileItem),
    ),
  ),
)
