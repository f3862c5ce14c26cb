/*
 * Gathers the server calls for the records in one object, through which the query, the thunks and
 * the older screen load their data.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {getPoioPpdocPreview} from '~/entities/ke-profile-entity'
import type {OioSavedRecord, RecordId} from './OioRecord'

const getScreen = apiV2RequestCreator('getOiOScreen')
const saveRecord = apiV2RequestCreator('saveOiORecord')
const deleteRecord = apiV2RequestCreator('deleteOiORecord')

export const ProfileOioService = {
  // Undefined becomes null because React Query does not accept undefined as a query's data.
  getOiOScreen: async () => (await getScreen()) ?? null,

  getPoioPpdocPreview,

  /** A chosen picture travels beside the record, not in it. */
  saveOioRecord(record: OioSavedRecord) {
    // Builds a new record and leaves the caller's untouched; without a file the second argument is
    // undefined.
    const {file, ...photoValue} = record.elements.photoValue
    return saveRecord(
      {record: {...record, elements: {...record.elements, photoValue}}},
      file && {key: 'ppdoc', data: file},
    )
  },

  deleteOioRecord: (poioId: RecordId) => deleteRecord({poioId}),
}
