import {isValidDate, localDayOf, localMidnightOf, type PlainDay, utcMidnightOf} from '@vandro/utils'
import type {OfferDescription, OfferDetail} from './offerRecords'

export const FORM_FIELD_KEYS = {START_DATE: 'START_DATE', START_TIME: 'START_TIME'} as const

export const REQUIRED_MESSAGE = 'Это поле обязательно для заполнения'
const INVALID_PRICE_MESSAGE = 'Введите корректную сумму'

export type FieldValue = string | PlainDay

/** Not a plain object, which would put keys that look like numbers first. */
export type FormValues = ReadonlyMap<string, FieldValue>

/** What was typed into the form, and what the server's offer said then. */
export interface OfferDraft {
  values: [key: string, value: FieldValue][]
  shown: string
}

export const detailsOf = (description?: OfferDescription | null): OfferDetail[] =>
  description?.detailsBlocks?.flatMap(block => block.details ?? []) ?? []

export const valuesOf = (description?: OfferDescription | null): FormValues =>
  new Map(
    detailsOf(description)
      .filter(({key}) => key)
      .map(({key, value}) => [key, value ?? '']),
  )

export const getPlainFieldValue = (value: FieldValue = '') =>
  typeof value === 'string' ? value : utcMidnightOf(value).toISOString().slice(0, 10)

export const prepareFormForBackend = (values: FormValues) =>
  [...values].map(([key, value]) => ({key, value: getPlainFieldValue(value)}))

const jsonOf = (values: FormValues, write: (value: FieldValue) => string | Date) =>
  `{${[...values].map(([key, value]) => `${JSON.stringify(key)}:${JSON.stringify(write(value))}`).join()}}`

/** For the reports. */
export const valuesTextOf = (values: FormValues) => jsonOf(values, getPlainFieldValue)

/** One event has a picked day as an instant. */
export const rawValuesTextOf = (values: FormValues) =>
  jsonOf(values, value => (typeof value === 'string' ? value : utcMidnightOf(value)))

/** Nothing for a text that is no ISO date. Without a time the day would count as one of UTC, hence the midnight. */
export function dayOf(value: FieldValue = ''): PlainDay | undefined {
  if (typeof value !== 'string') return value
  const [, day, time = 'T00:00'] = /^(\d{4}-\d\d-\d\d)(T.+)?$/.exec(value.trim()) ?? []
  const date = new Date(`${day}${time}`)
  return day && isValidDate(date) ? localDayOf(date) : undefined
}

export function getDateFieldValue(value?: FieldValue) {
  const day = dayOf(value)
  return day ? localMidnightOf(day).toLocaleDateString() : getPlainFieldValue(value)
}

/** Whatever follows the number is left to the server: a space, a unit, a word. */
const BEGINS_WITH_NUMBER = /^[+-]?\.?\d/

/** One entry for each detail at fault, in their order. */
export function findErrors(details: readonly OfferDetail[], values: FormValues) {
  return details.flatMap(({key, required}): [key: string, message: string][] => {
    const text = getPlainFieldValue(values.get(key)).trim()
    if (!text) return required && key ? [[key, REQUIRED_MESSAGE]] : []
    return key === 'PRICE' && !BEGINS_WITH_NUMBER.test(text) ? [[key, INVALID_PRICE_MESSAGE]] : []
  })
}
