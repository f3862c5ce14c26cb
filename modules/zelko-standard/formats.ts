export const twoDigits = (number: number) => String(number).padStart(2, '0')

/** The server may add seconds. */
export const fromTimeToHHMM = (time: string | null | undefined) => time?.slice(0, 5) ?? ''

/** @unreached */
export const fromDateToHHMM = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`

export const fromDateToDDMM = (date: Date) => `${twoDigits(date.getDate())}.${twoDigits(date.getMonth() + 1)}`

export const fromDateToYYYYMMDD = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`

/** A text that names no day and month gives the current moment. */
export function fromDDMMtoDate(text: string, year = new Date().getFullYear()) {
  const [day, month] = text.split('.').map(Number)
  return day && month ? new Date(year, month - 1, day) : new Date()
}

export const numberToPrice = (amount: number) => amount.toLocaleString('ru-RU', {maximumFractionDigits: 2})

/** The first number of the text, or not a number where that has several decimal separators. */
export const stringToNumber = (text: string) =>
  Number((/\d[\d\s.,]*/.exec(text)?.[0] ?? '').replace(/\s/g, '').replace(',', '.'))
