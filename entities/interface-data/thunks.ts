import {createAttempts} from '@vandro/ke-common/account/accountState'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {InterfaceDataService} from './InterfaceDataService'
import {setInterfaceData} from './interfaceData'
import type {InterfaceData} from './types'

/** `rollSubjectEntityAb` asks the server to take the specialist into its experiment on search entities. */
export const fetchInterfaceData =
  (onLoaded?: (data: InterfaceData) => void, rollSubjectEntityAb?: boolean): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const data = await load(dispatch, rollSubjectEntityAb)
      onLoaded?.(data)
    } catch (error) {
      logFailure('fetchInterfaceData', error)
    }
  }

/** Tells the server that the moderation of a profile item was seen, and loads the count of the others again. */
export const setPrepViewModeration =
  (profileItemCode: string): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      await InterfaceDataService.setPrepViewModeration({profileItemCode})
      await load(dispatch)
    } catch (error) {
      logFailure('setPrepViewModeration', error)
    }
  }

const loads = createAttempts()

async function load(dispatch: AppDispatch, rollSubjectEntityAb?: boolean) {
  const attempt = loads.begin()
  const data = (await InterfaceDataService.fetchInterfaceData({rollSubjectEntityAb})) ?? {}
  // An answer from before the moderation was seen would bring its badge back.
  if (attempt.isCurrent()) dispatch(setInterfaceData(data))
  return data
}

function logFailure(thunk: string, error: unknown) {
  logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, `${LogTags.InterfaceData} ${thunk} error.`)
}
