/*
 * Joins `useRecordEditor` with analytics by giving it a reporter whose callbacks each send one
 * event about this record.
 */
import {errorMessageOf} from '@vandro/ke-logger/serializeError'
import {idParam, ProfileOioAnalytics, recordParams, typeParam} from '../experienceAnalytics'
import {useRecordEditor} from '../form/useRecordEditor'
import type {OioEditableRecord} from '../records/OioRecord'

/** The editing of a record in the sheet, which reports its steps. */
export function useOioRecordDetails(record: OioEditableRecord, onDone: () => void) {
  const submitParams = {...idParam(record), ...typeParam(record.sectionType)}
  // `saved` and `deleted` are called after the service has succeeded, so a confirmed deletion that
  // fails sends no confirming event. A retry that fails again reports `notSaved` once more if the
  // editor repeats the whole save.
  return useRecordEditor(record, onDone, {
    saved: () => ProfileOioAnalytics.ProfileExperienceEditingSubmitSuccess(submitParams),
    notSaved: error =>
      ProfileOioAnalytics.ProfileExperienceEditingSubmitError({
        ...submitParams,
        errors: [errorMessageOf(error)],
      }),
    deletionAsked: () => ProfileOioAnalytics.ProfileExperienceEditingDelete(recordParams(record)),
    deletionCancelled: () => ProfileOioAnalytics.ProfileExperienceEditingDeleteCancel(recordParams(record)),
    deleted: () => ProfileOioAnalytics.ProfileExperienceEditingDeleteConfirm(recordParams(record)),
  })
}
