/** No screen reaches these two. */
export const TIME_PICKER_DEFAULT_TIME_FROM = '0:00'
export const TIME_PICKER_DEFAULT_TIME_TO = '23:00'

export const FROM_PREFIX = 'с '
export const TO_PREFIX = 'до '

const HOURS_IN_DAY = 24

/** All whole hours of a day. They begin two before `time`, so that it is seen without scrolling, but never with 0:00. */
export function generateTimePickerOptions(prefix: string, time = '') {
  const first = Math.max((Number.parseInt(time, 10) || 0) - 2, 1)
  return Array.from({length: HOURS_IN_DAY}, (_, index) => `${prefix}${(first + index) % HOURS_IN_DAY}:00`)
}

export const removeLeadingZero = (time: string) => time.replace(/^0(?=\d:)/, '')

export const addLeadingZero = (time: string) => time.replace(/^(?=\d:)/, '0')
