import {usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NBSP} from '@vandro/utils'
import {useRef, useState} from 'react'
import {showAlert} from '~/shared/ui/uikit'
import type {OioEditableRecord} from '../records/OioRecord'
import {ProfileOioService} from '../records/ProfileOioService'
import {convertToRecord} from '../records/recordRules'
import {reportFailure} from '../records/reportFailure'
import type {FormValues} from './RecordSchema'
import {createRecordForm} from './recordForm'

/** Each step of an editing, for analytics. */
interface Reporter {
  saved(): void
  notSaved(error: unknown): void
  deletionAsked(): void
  deletionCancelled(): void
  deleted(): void
}

/** The form of one record with its saving and deleting. `onDone` may come after the editor was closed by hand. */
export function useRecordEditor(record: OioEditableRecord, onDone: () => void, report?: Reporter) {
  const dispatch = useAppDispatch()
  const [form] = useState(() => createRecordForm(record))
  const [isSameAccount] = useState(watchAccount)
  // The editor still takes presses while it slides away, and a second save would add the record again.
  const isDone = useRef(false)

  const finish = usePersistCallback((reportSuccess?: () => void) => {
    isDone.current = true
    if (!isSameAccount()) return
    reportSuccess?.()
    onDone()
  })

  const [saveRecord, isSaving] = useWriteOnce(async (values: FormValues): Promise<void> => {
    if (isDone.current) return
    try {
      await ProfileOioService.saveOioRecord(
        convertToRecord({...record, elements: {...record.elements, ...values}}),
      )
      finish(report?.saved)
    } catch (error) {
      if (isSameAccount()) report?.notSaved(error)
      // The editor may be closed by now, and the record is nowhere else.
      dispatch(reportFailure(error, 'Error while saving record', () => saveRecord(values), true))
    }
  })

  const [deleteRecord, isDeleting] = useWriteOnce(async (): Promise<void> => {
    if (!record.id || isDone.current) return
    try {
      await ProfileOioService.deleteOioRecord(record.id)
      finish(report?.deleted)
    } catch (error) {
      dispatch(reportFailure(error, 'Error while deleting record', () => deleteRecord()))
    }
  })

  function submit() {
    const values = !isSaving && form.validate()
    if (values) saveRecord(values)
  }

  const showDeleteConfirmation = usePersistCallback(() => {
    report?.deletionAsked()
    showAlert({
      title: 'Удалить запись?',
      message: `Эта информация пропадёт из${NBSP}анкеты.`,
      positiveButtonText: 'Удалить',
      onPressPositiveButton: () => deleteRecord(),
      onPressCancel: report?.deletionCancelled,
    })
  })

  return {record, form, isSaving, isDeleting, saveRecord, submit, showDeleteConfirmation}
}
