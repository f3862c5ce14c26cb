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

/** The schedule as it is being edited. A record that arrives meanwhile replaces the edits. */
export function useScheduleForm() {
  const {data: record} = useZelkoStandardData()
  const [form, setForm] = useState(() => formOf(record?.workSchedule) ?? EMPTY_FORM)
  const [invalidRows, setInvalidRows] = useState<Row[]>([])

  const [takenRecord, setTakenRecord] = useState(record)
  if (record !== takenRecord) {
    setTakenRecord(record)
    setForm(formOf(record?.workSchedule) ?? form)
  }

  const [target, setTarget] = useAtom(timePickerTargetAtom)
  const [picked, setPicked] = useAtom(timePickerResultAtom)
  const setInitial = useSetAtom(timePickerInitialAtom)
  useEffect(() => {
    if (!picked) return
    setPicked(undefined)
    if (target === undefined) return
    setForm(current => withSlot(current, target, picked))
    setInvalidRows(rows => rows.filter(row => row !== target))
  }, [picked, target, setPicked])

  return {
    form,
    invalidRows,
    workSchedule: record?.workSchedule ?? [],
    toggleDay: (weekday: Weekday) => setForm(current => toggleWeekday(current, weekday)),
    toggleMode() {
      setForm(current => ({...current, isUnifiedMode: !current.isUnifiedMode}))
      setInvalidRows([])
    },
    pickHours(row: Row) {
      setTarget(row)
      setInitial(slotOf(form, row))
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
