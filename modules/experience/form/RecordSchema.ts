import {NBSP} from '@vandro/utils'
import {
  type OioEditableRecord,
  OioInputType,
  type RecordValues,
  YearsType,
  type YearsValue,
} from '../records/OioRecord'
import {hasStoredPicture} from '../records/recordRules'

export const INN_LENGTH = 12

// A new year counts only after the app's next start.
const LAST_YEAR = new Date().getFullYear()
const FIRST_YEAR = LAST_YEAR - 110

export const ErrorMessages = {
  required: 'Это поле обязательное',
  endMustBeAfterStart: 'Год окончания должен быть позже года начала',
  yearsMinMaxLength: `Введите год не ранее${NBSP}${FIRST_YEAR} и не позднее${NBSP}${LAST_YEAR}`,
  photo: 'Загрузите фото',
  inn: `В номере ИНН должно быть ${INN_LENGTH} цифр`,
}

export const SaveText = {
  create: `Информация появится в${NBSP}анкете после проверки`,
  edit: `Изменения появятся в${NBSP}анкете после проверки`,
}

export type FormValues = Required<RecordValues>

export type FormErrors = Partial<Record<'inputValue' | 'start' | 'end' | 'file', string>>

export interface ValidationContext {
  isINNInput: boolean
  isYearsSingleType: boolean
  hasUploadedImage: boolean
}

type Elements = OioEditableRecord['elements']

export const getValidationContext = ({input, years, photoValue}: Elements): ValidationContext => ({
  isINNInput: input.type === OioInputType.INN,
  isYearsSingleType: years.type === YearsType.SINGLE,
  hasUploadedImage: hasStoredPicture(photoValue),
})

/** A stored value replaces the empty one whole. */
export function getDefaultFormValues(elements?: Elements): FormValues {
  const isRange = elements?.years.type === YearsType.RANGE
  return {
    inputValue: elements?.inputValue || '',
    yearsValue: elements?.yearsValue ?? {start: '', ...(isRange && {end: '', toggle: true})},
    photoValue: elements?.photoValue ?? {toggle: false, deleted: false},
  }
}

/** Gives the values as they are to be saved, or the first fault of each field. */
export function RecordSchema(
  {inputValue, yearsValue, photoValue}: FormValues,
  {isINNInput, isYearsSingleType, hasUploadedImage}: ValidationContext,
): {values: FormValues; errors?: never} | {values?: never; errors: FormErrors} {
  const text = inputValue.trim()
  const {start: typedStart, end: typedEnd, ...switches} = yearsValue
  const start = readYear(typedStart)
  const end = readYear(typedEnd)
  // The server may leave out a switch that is off. The form then shows the end, so it must be kept.
  const hasEnd = !isYearsSingleType && !yearsValue.toggle
  const lacksPicture = photoValue.toggle && !photoValue.file && (photoValue.deleted || !hasUploadedImage)

  const errors: FormErrors = {
    inputValue: textError(text, isINNInput),
    start: startError(start),
    end: hasEnd ? endError(end, start) : undefined,
    file: lacksPicture ? ErrorMessages.photo : undefined,
  }
  if (Object.values(errors).some(Boolean)) return {errors}
  return {values: {inputValue: text, yearsValue: {...switches, start, ...(hasEnd && {end})}, photoValue}}
}

function readYear(year: YearsValue['start']) {
  const digits = String(year ?? '').replace(/\s/g, '')
  return digits === '' || Number.isNaN(Number(digits)) ? undefined : Number(digits)
}

function textError(text: string, isInn: boolean) {
  if (isInn) return text.length === INN_LENGTH ? undefined : ErrorMessages.inn
  return text ? undefined : ErrorMessages.required
}

function startError(start?: number) {
  if (start === undefined) return ErrorMessages.required
  return start < FIRST_YEAR || start > LAST_YEAR ? ErrorMessages.yearsMinMaxLength : undefined
}

function endError(end?: number, start = 0) {
  if (end === undefined) return ErrorMessages.required
  if (end < start) return ErrorMessages.endMustBeAfterStart
  return end > LAST_YEAR ? ErrorMessages.yearsMinMaxLength : undefined
}
