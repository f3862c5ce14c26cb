const HOURS_IN_DAY = 24

export interface SlotRange {
  /** Whole hours. */
  minTime?: number
  maxTime?: number
  /** Hours in a slot such as "09:00-11:00". Without it the slots are single hours: "09:00". */
  intervalLength?: number
}

const hourOr = (hour: number | undefined, fallback: number) =>
  hour && hour > 0 && hour <= HOURS_IN_DAY ? hour : fallback

const hourText = (hour: number) => `${String(hour).padStart(2, '0')}:00`

export function normalizeTimeslotProps<Props extends SlotRange>(props: Props) {
  return {...props, minTime: hourOr(props.minTime, 0), maxTime: hourOr(props.maxTime, HOURS_IN_DAY)}
}

/** Server-described forms supply the length, and one that leads backwards would never reach the end of the day. */
export const normalizeIntervalLength = (length = 0) => (Number.isFinite(length) && length > 0 ? length : 0)

export function generateTimeSlots(range: SlotRange): string[] {
  const {minTime, maxTime} = normalizeTimeslotProps(range)
  const length = normalizeIntervalLength(range.intervalLength)
  const slots: string[] = []
  if (length === 0) {
    for (let hour = minTime; hour <= maxTime; hour += 1) slots.push(hourText(hour))
  } else {
    // The last one keeps its full length, also past the end of the range.
    for (let hour = minTime; hour < maxTime; hour += length) {
      slots.push(`${hourText(hour)}-${hourText(hour + length)}`)
    }
  }
  return slots
}

/** A run is chosen by its two ends; any other tap begins a new one. */
export function getConsecutiveSlots(slots: readonly string[], selected: readonly string[], tapped: string) {
  const [start] = selected
  if (start === undefined || selected.length > 1) return [tapped]
  if (start === tapped) return []
  if (!slots.includes(start)) return [tapped]
  const ends = [slots.indexOf(start), slots.indexOf(tapped)]
  return slots.slice(Math.min(...ends), Math.max(...ends) + 1)
}

export function toggleSlot(selected: readonly string[], slot: string, isChecked: boolean) {
  return isChecked ? [...selected, slot].sort() : selected.filter(other => other !== slot)
}

export function calculateMapFromSlots(slots: readonly string[]): Partial<Record<string, true>> {
  return Object.fromEntries(slots.map(slot => [slot, true]))
}
