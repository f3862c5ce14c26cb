/*
 * Holds the schedule under edit as a form and ties it to the loaded record, to a value still being
 * saved and to the time picker. The form begins from the sent value, else from the record, else
 * empty, and changes go through functions that return new objects. Hours come back through atoms:
 * `pickHours` names the row and opens the picker, and the effect puts the result into that row.
 */
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import type {KePrepZelkoStandardWorkIntervalInput} from '@vandro/network/schema.generated'
import {openPortal} from '@vandro/rke-navigation'
import {useAtom, useSetAtom} from 'jotai'
import {useEffect, useState} from 'react'
import {ZELKO_STANDART_WEEK_DAY_TIME_SLOT_SELECT} from '../portalNames'
import {showFailure} from '../showFailure'
import {timePickerInitialAtom, timePickerResultAtom, timePickerTargetAtom} from './scheduleAtoms'
import {
  EMPTY_FORM,
  findProblem,
  formOf,
  type Row,
  slotOf,
  toggleWeekday,
  type Weekday,
  withSlot,
} from './scheduleForm'
import {useZelkoStandardData} from './useZelkoStandardData'

/** Of the saves of the schedule, which keep their order. */
export const SCHEDULE = 'schedule'

/** The schedule as it is being edited. A record that arrives meanwhile shows as long as nothing has been edited. */
export function useScheduleForm() {
  const {data: record} = useZelkoStandardData()
  const sent = useSentValue<KePrepZelkoStandardWorkIntervalInput[]>(SCHEDULE)
  const [initialForm, setInitialForm] = useState(() => formOf(sent ?? record?.workSchedule) ?? EMPTY_FORM)
  const [form, setForm] = useState(initialForm)
  const [invalidRows, setInvalidRows] = useState<Row[]>([])

  const [takenRecord, setTakenRecord] = useState(record)
  // State set while rendering makes React render again at once, and `takenRecord` keeps that from
  // repeating. An edit is told by identity: a day toggled on and off again leaves a new object, so
  // the form still counts as edited.
  if (record !== takenRecord) {
    setTakenRecord(record)
    const next = formOf(record?.workSchedule)
    if (next && form === initialForm) {
      setInitialForm(next)
      setForm(next)
    }
  }

  const [target, setTarget] = useAtom(timePickerTargetAtom)
  const [picked, setPicked] = useAtom(timePickerResultAtom)
  const setInitial = useSetAtom(timePickerInitialAtom)
  useEffect(() => {
    if (!picked) return
    // Cleared before use, so that one result is applied only once.
    setPicked(undefined)
    // Null is the row that all days share, so only undefined means that no row has been named.
    if (target === undefined) return
    setForm(current => withSlot(current, target, picked))
    setInvalidRows(rows => rows.filter(row => row !== target))
  }, [picked, target, setPicked])

  return {
    form,
    invalidRows,
    /** Nothing while another one is being saved, and so has to be replaced in any case. */
    workSchedule: sent ? undefined : (record?.workSchedule ?? []),
    toggleDay: (weekday: Weekday) => setForm(current => toggleWeekday(current, weekday)),
    toggleMode() {
      setForm(current => ({...current, isUnifiedMode: !current.isUnifiedMode}))
      // The marks belong to the rows of the mode just left.
      setInvalidRows([])
    },
    pickHours(row: Row) {
      setTarget(row)
      setInitial(slotOf(form, row))
      // A leftover result would otherwise land in the row just named.
      setPicked(undefined)
      openPortal(ZELKO_STANDART_WEEK_DAY_TIME_SLOT_SELECT)
    },
    validateForm() {
      const problem = findProblem(form)
      setInvalidRows(problem?.rows ?? [])
      if (problem) showFailure(problem.message)
      return !problem
    },
  }
}
