/*
 * Runs the editing of one record: it builds the form, validates and saves it, and deletes the
 * record after a question. A submit passes through validation to the retried save, a confirmed
 * deletion goes to the service under the same subject, and both end in `finish`, which reports the
 * success and then calls `onDone`. Two refs outlive the renders and block late presses: one stops
 * submits after any success, the other stops a second deletion.
 */
import {usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {NBSP} from '@vandro/utils'
import {useRef, useState} from 'react'
import {keyboard} from '~/platform/keyboard'
import {showAlert} from '~/shared/ui/uikit'
import type {OioEditableRecord} from '../records/OioRecord'
import {ProfileOioService} from '../records/ProfileOioService'
import {convertToRecord} from '../records/recordRules'
import {changeShownRecord, reloadRecords} from '../records/recordsQuery'
import {reportFailure, titleOfPictureRefusal} from '../records/reportFailure'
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

/**
 * The form of one record with its saving and deleting, after which the records are loaded again. `onDone` may come after
 * the editor was closed by hand.
 */
export function useRecordEditor(record: OioEditableRecord, onDone: () => void, report?: Reporter) {
  const dispatch = useAppDispatch()
  // A new record has no id and therefore no subject, which also rules out deleting it.
  const subject = record.id ? `experience-${record.id}` : undefined
  const sent = useSentValue<FormValues>(subject)
  // The given values win over those of the record; without any, the record's own elements stay as
  // they are.
  const withValues = (values?: FormValues) => ({...record, elements: {...record.elements, ...values}})
  const [form] = useState(() => createRecordForm(withValues(sent)))
  // The editor still takes presses while it slides away, and a second save would add the record again.
  const isDone = useRef(false)

  const finish = usePersistCallback((reportSuccess?: () => void) => {
    isDone.current = true
    reportSuccess?.()
    onDone()
  })

  const [saveRecord, isSaving] = useRetriedSave(
    async (values: FormValues) => {
      try {
        await ProfileOioService.saveOioRecord(convertToRecord(withValues(values)))
      } catch (error) {
        // The end of a session is not reported as a failed save, but it is thrown on like any
        // other error, so that the retrying code learns of it.
        if (!isEndOfSession(error)) report?.notSaved(error)
        throw error
      }
      // The photo is not among the values copied into the shown record.
      const {inputValue, yearsValue} = values
      if (record.id)
        changeShownRecord(record.id, shown => ({
          ...shown,
          elements: {...shown.elements, inputValue, yearsValue},
        }))
      finish(report?.saved)
    },
    subject,
    {reload: reloadRecords, titleOf: titleOfPictureRefusal},
  )

  // Not `isDone`: a deletion still counts when a save has ended behind its question.
  const isDeleted = useRef(false)
  const [deleteRecord, isDeleting] = useWriteOnce(async (): Promise<void> => {
    const {id} = record
    if (!id || !subject || isDeleted.current) return
    try {
      await savesOf(subject).add(() => ProfileOioService.deleteOioRecord(id), {reload: reloadRecords})
      // Set after the service has answered, so a failed deletion can be tried again through the
      // `deleteRecord` handed to `reportFailure`.
      isDeleted.current = true
      changeShownRecord(id, () => undefined)
      finish(report?.deleted)
    } catch (error) {
      dispatch(reportFailure(error, 'Error while deleting record', () => deleteRecord()))
    }
  })

  function submit() {
    // The guards stand before `validate`, since validating marks the fields: a press during a save
    // or deletion must not touch the form.
    const values = !isSaving && !isDeleting && !isDone.current && form.validate()
    if (!values) return
    keyboard.dismiss()
    saveRecord(values)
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

  return {record, form, isSaving, isDeleting, submit, showDeleteConfirmation}
}
