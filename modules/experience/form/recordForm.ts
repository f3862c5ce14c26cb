import {atom, getDefaultStore, type PrimitiveAtom, useAtom} from 'jotai'
import {type OioEditableRecord, OioRecordElement} from '../records/OioRecord'
import {type FormErrors, getDefaultFormValues, getValidationContext, RecordSchema} from './RecordSchema'

interface FieldState<Value> {
  value: Value
  /** Of the last attempt to save; a new object each time, so that a field shakes again. */
  errors?: FormErrors
}

export type Field<Value> = PrimitiveAtom<FieldState<Value>>

export type RecordForm = ReturnType<typeof createRecordForm>

const createField = <Value>(value: Value): Field<Value> => atom<FieldState<Value>>({value})

/** Each field is an atom of its own, so that a typed letter redraws nothing else. */
export function createRecordForm({elements}: OioEditableRecord) {
  const {get, set} = getDefaultStore()
  const defaults = getDefaultFormValues(elements)
  const input = createField(defaults.inputValue)
  const years = createField(defaults.yearsValue)
  const photo = createField(defaults.photoValue)

  /** Gives the cleaned values, or else marks the fields at fault. */
  function validate() {
    const {values, errors} = RecordSchema(
      {inputValue: get(input).value, yearsValue: get(years).value, photoValue: get(photo).value},
      getValidationContext(elements),
    )
    const mark = <Value>({value}: FieldState<Value>) => ({value, errors})
    set(input, mark)
    set(years, mark)
    set(photo, mark)
    return values
  }

  return {
    [OioRecordElement.INPUT]: input,
    [OioRecordElement.YEARS]: years,
    [OioRecordElement.PHOTO]: photo,
    validate,
  }
}

/** A change takes the field's errors away, until the next attempt to save. */
export function useField<Value>(field: Field<Value>) {
  const [{value, errors}, setState] = useAtom(field)
  const change = (next: (value: Value) => Value) => setState(state => ({value: next(state.value)}))
  return {value, errors, change}
}
