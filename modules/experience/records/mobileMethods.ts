/*
 * Adds these calls to the shared `MobileMethods` by declaration merging; the import makes this a
 * module, so the declaration extends the contract.
 */
import type {OioSavedRecord, OioScreen, RecordId} from './OioRecord'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getOiOScreen: {answer: OioScreen | null | undefined}
    saveOiORecord: {data: {record: OioSavedRecord}; file: 'ppdoc'}
    deleteOiORecord: {data: {poioId: RecordId}}
    getPoioPpdocPreview: {data: {poioId: RecordId; inBase64: true}; answer: {base64: string} | undefined}
  }
}
