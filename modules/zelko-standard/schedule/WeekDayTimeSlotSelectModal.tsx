/*
 * Lets the user pick a run of consecutive hours. It starts from `timePickerInitialAtom` and hands
 * the result over through `timePickerResultAtom`, which is written only by the button, just before
 * the sheet closes.
 */
import {NBSP} from '@vandro/utils'
import {useAtomValue, useSetAtom} from 'jotai'
import {useState} from 'react'
import {createSheetPortal, TitledSheetBody} from '~/shared/route-sheet'
import {Button, TimePicker} from '~/shared/ui/uikit'
import {ZELKO_STANDART_WEEK_DAY_TIME_SLOT_SELECT} from '../portalNames'
import {timePickerInitialAtom, timePickerResultAtom} from './scheduleAtoms'
import {HOURS, hoursWithin} from './scheduleForm'

function HoursPicker({close}: {close(): void}) {
  const initial = useAtomValue(timePickerInitialAtom)
  const setResult = useSetAtom(timePickerResultAtom)
  // Worked out once, on mounting; later changes of the atom do not touch the selection.
  const [selected, setSelected] = useState(() => hoursWithin(initial))

  // Only the ends of the run are kept: 09:00, 10:00, 11:00 become 09:00 to 11:00. The button waits
  // for two hours, so that start and end differ.
  function finish() {
    setResult({start: selected[0] ?? null, end: selected.at(-1) ?? null})
    close()
  }

  return (
    <TitledSheetBody
      title={`Время начала и${NBSP}окончания работы`}
      buttons={
        <Button variant="primaryDark" disabled={selected.length < 2} onPress={finish}>
          Готово
        </Button>
      }
    >
      <TimePicker
        onlyConsecutiveSlots
        _unstable_rangeMode
        customSlots={HOURS}
        selectedSlots={selected}
        onChange={setSelected}
      />
    </TitledSheetBody>
  )
}

export const WeekDayTimeSlotSelectModal = createSheetPortal(
  ZELKO_STANDART_WEEK_DAY_TIME_SLOT_SELECT,
  HoursPicker,
  {type: 'contentHeight', testID: 'hours_sheet'},
)
