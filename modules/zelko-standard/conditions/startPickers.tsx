/*
 * Lets the start day and the start time be picked in two separate sheets. Each keeps a draft of
 * its own, taken from the prop at mount, and passes it to `onSubmit` only when the button is
 * pressed, then closes; left in another way, it changes nothing.
 */
import {localDayOf, localMidnightOf} from '@vandro/utils'
import {useState} from 'react'
import {createSheetPortal, type SheetContentProps, TitledSheetBody} from '~/shared/route-sheet'
import {Button, DayCalendar, TimePicker} from '~/shared/ui/uikit'
import {
  ZELKO_STANDART_ORDER_OFFER_SELECT_DATE_MODAL as DATE_MODAL,
  ZELKO_STANDART_ORDER_OFFER_SELECT_TIME_MODAL as TIME_MODAL,
} from '../portalNames'
import {generateTimeSlots, tappedSlotOf} from './workConditions'

/**
 * From six in the morning on, two an hour: "06:00", "06:30" and so on to "23:30", 36 slots in all.
 */
const START_TIMES = generateTimeSlots(6)

function SelectDateModalComponent({
  description,
  date,
  onSubmit,
  close,
}: SheetContentProps<typeof DATE_MODAL>) {
  const [day, setDay] = useState(() => localDayOf(date))

  function finish() {
    onSubmit(localMidnightOf(day))
    close()
  }

  return (
    <TitledSheetBody
      title="Когда приступите?"
      description={description}
      buttons={
        <Button variant="primaryDark" onPress={finish}>
          Готово
        </Button>
      }
    >
      <DayCalendar day={day} onChange={setDay} />
    </TitledSheetBody>
  )
}

function SelectTimeModalComponent({
  description,
  time,
  onSubmit,
  close,
}: SheetContentProps<typeof TIME_MODAL>) {
  // A time off this grid, such as "09:15", selects nothing, and the button stays disabled until a
  // slot is tapped. Tapping the selected slot again clears it, because the empty run makes
  // `tappedSlotOf` give undefined.
  const [slot, setSlot] = useState(START_TIMES.includes(time) ? time : undefined)

  function finish() {
    if (slot) onSubmit(slot)
    close()
  }

  return (
    <TitledSheetBody
      title="Время начала работы"
      description={description}
      buttons={
        <Button variant="primaryDark" disabled={!slot} onPress={finish}>
          Готово
        </Button>
      }
    >
      <TimePicker
        onlyConsecutiveSlots
        customSlots={START_TIMES}
        selectedSlots={slot ? [slot] : []}
        onChange={run => setSlot(tappedSlotOf(run, slot))}
      />
    </TitledSheetBody>
  )
}

export const SelectDateModal = createSheetPortal(DATE_MODAL, SelectDateModalComponent, {
  type: 'contentHeight',
  testID: 'date_sheet',
})

export const SelectTimeModal = createSheetPortal(TIME_MODAL, SelectTimeModalComponent, {
  type: 'contentHeight',
  testID: 'time_sheet',
})
