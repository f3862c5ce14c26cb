// No screen reaches this: screens read the query cache, by `recordsQuery.ts`.
import {PerfKeysOio} from '@vandro/analytics/performance/perfKeys'
import {
  withErrorLogging,
  withLoadingIndicator,
  withPerformanceLogging,
} from '@vandro/ke-common/actionWrappers'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {LogTags} from '@vandro/ke-logger'
import type {OioSavedRecord, RecordId} from './OioRecord'
import {setOioLoadingState, setOioScreen} from './oioSlice'
import {ProfileOioService} from './ProfileOioService'

/**
 * Dispatches after the answer has arrived, so a rejected request never reaches `setOioScreen` and
 * the previous screen stays.
 */
export const baseFetchOio = (): AppThunk<Promise<void>> => async dispatch => {
  dispatch(setOioScreen(await ProfileOioService.getOiOScreen()))
}

/**
 * Leaves the store alone, as the deletion below does: `screen` shows the change after another
 * `fetchOio`.
 */
export const baseSaveOioRecord = (record: OioSavedRecord) => async () => {
  await ProfileOioService.saveOioRecord(record)
}

export const baseDeleteOioRecord = (id: RecordId) => async () => {
  await ProfileOioService.deleteOioRecord(id)
}

/**
 * The order of the wrappers matters. The loading indicator sits inside the error logging, so a
 * failure first sets the loading state to `error` and must be passed on to be logged; it then
 * still rejects for the caller. The two performance keys measure different spans: the outer one
 * includes the wrappers, the inner one the bare load.
 */
export const fetchOio = withPerformanceLogging(PerfKeysOio.GetOioScreenRequest)(
  withErrorLogging(`${LogTags.Oio} fetchOio error`)(
    withLoadingIndicator(setOioLoadingState)(
      withPerformanceLogging(PerfKeysOio.GetOioScreenLoad)(baseFetchOio),
    ),
  ),
)

/**
 * Has no loading indicator, so `screenLoadingState` does not move during a save.
 */
export const saveOioRecord = withPerformanceLogging(PerfKeysOio.SaveOioRecordRequest)(
  withErrorLogging(`${LogTags.Oio} saveOioRecord error`)(
    withPerformanceLogging(PerfKeysOio.SaveOioRecordLoad)(baseSaveOioRecord),
  ),
)

export const deleteOioRecord = withPerformanceLogging(PerfKeysOio.DeleteOioRecordRequest)(
  withErrorLogging(`${LogTags.Oio} deleteOioRecord error`)(
    withPerformanceLogging(PerfKeysOio.DeleteOioRecordLoad)(baseDeleteOioRecord),
  ),
)
