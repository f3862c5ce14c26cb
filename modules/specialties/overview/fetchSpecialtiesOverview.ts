import {$$_startPerf, $$_stopPerf} from '@vandro/analytics/performance'
import {PerfKeysSpecialties} from '@vandro/analytics/performance/perfKeys'
import {accountAtom, createAttempts} from '@vandro/ke-common/account/accountState'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {LogTags, logger} from '@vandro/ke-logger'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {getDefaultStore} from 'jotai'
import {type SpecialtiesOverview, SpecialtiesService} from '~/entities/specialties'
import {LOG_DOMAINS} from '../logging'

export const profileScreenSpecialtiesOverviewAtom = accountAtom<SpecialtiesOverview | undefined>(undefined)

/** Of the last load that was not silent. @unreached */
export const profileScreenSpecialtiesOverviewLoadingStateAtom = accountAtom(LoadingState.UNKNOWN)

const loads = createAttempts()

/** Never rejects: after a failure the profile keeps the overview that it has. */
export const fetchSpecialtiesOverview =
  (silent = false): AppThunk<Promise<void>> =>
  async () => {
    const store = getDefaultStore()
    const load = loads.begin()

    function show(state: LoadingState) {
      if (!silent) store.set(profileScreenSpecialtiesOverviewLoadingStateAtom, state)
    }

    $$_startPerf(PerfKeysSpecialties.GetSpecialtiesOverviewRequest)
    show(LoadingState.LOADING)
    try {
      const overview = await SpecialtiesService.fetchSpecialtiesOverview()
      if (load.isCurrent()) store.set(profileScreenSpecialtiesOverviewAtom, overview)
      show(LoadingState.SUCCESS)
    } catch (error) {
      if (isLoggedOutError(error)) return
      show(LoadingState.ERROR)
      logger.error(
        {msgData: {error}, tags: LOG_DOMAINS},
        `${LogTags.Specialties} Unable to load Specialties view data`,
      )
    } finally {
      $$_stopPerf(PerfKeysSpecialties.GetSpecialtiesOverviewRequest)
    }
  }
