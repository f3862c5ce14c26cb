import {localDayOf} from '@vandro/utils'
import {useState} from 'react'
import {Calendar, type CalendarProps, DayCalendar, TimePicker, type TimePickerProps} from '~/shared/ui/uikit'
import {Specimen} from '../Specimen'

function Days(props: Partial<CalendarProps>) {
  const [days, setDays] = useState<Date[]>([])
  return <Calendar {...props} selectedDays={days} onChange={setDays} />
}

function Day() {
  const [day, setDay] = useState(() => localDayOf(new Date()))
  return <DayCalendar day={day} onChange={setDay} />
}

function Slots({selectedSlots = [], ...props}: Partial<TimePickerProps>) {
  const [slots, setSlots] = useState(selectedSlots)
  return <TimePicker {...props} selectedSlots={slots} onChange={setSlots} />
}

export default function DateAndTimePage() {
  return (
    <>
      <Specimen title="Calendar">
        <Days />
      </Specimen>
      <Specimen title="Multiple, maxDate">
        <Days selectionMode="Multiple" minDate={null} maxDate={new Date()} />
      </Specimen>
      <Specimen title="DayCalendar">
        <Day />
      </Specimen>
      <Specimen title="TimePicker">
        <Slots minTime={9} maxTime={14} selectedSlots={['10:00']} />
      </Specimen>
      <Specimen title="onlyConsecutiveSlots">
        <Slots
          minTime={8}
          maxTime={15}
          onlyConsecutiveSlots
          _unstable_rangeMode
          selectedSlots={['09:00', '10:00', '11:00']}
        />
      </Specimen>
      <Specimen title="intervalLength">
        <Slots minTime={8} maxTime={12} intervalLength={1} />
        <Slots minTime={8} maxTime={20} intervalLength={5} />
      </Specimen>
    </>
  )
}
