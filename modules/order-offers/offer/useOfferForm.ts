import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useEffect, useState} from 'react'
import {keyboard} from '~/platform/keyboard'
import {showToast} from '~/shared/ui/uikit'
import {
  detailsOf,
  type FieldValue,
  type FormValues,
  findErrors,
  REQUIRED_MESSAGE,
  valuesOf,
  valuesTextOf,
} from './formValues'
import {type OfferContentProps, offerSubject} from './offerRecords'
import {reportOfferError} from './useOfferModalFooterActions'

const FILL_REQUIRED = 'Заполните обязательные поля'

/** The values of the form and their errors. The starting values are taken once. */
export function useOfferForm(props: OfferContentProps) {
  const sent = useSentValue<FormValues>(offerSubject(props.orderId))
  const {draft, orderOfferEditForm} = props
  const shown = valuesTextOf(valuesOf(orderOfferEditForm))
  const [values, setValues] = useState<FormValues>(() => {
    // An offer that has changed since is the newer one.
    const typed = draft.current?.shown === shown ? new Map(draft.current.values) : undefined
    return sent ?? typed ?? valuesOf(orderOfferEditForm)
  })
  const [errors, setErrors] = useState<ReadonlyMap<string, string>>(new Map())
  /** From the first change or the keyboard's coming until it goes: only the fields and what sends them matter. */
  const [isCompact, setCompact] = useState(false)
  useEffect(() => keyboard.subscribe('didShow', () => setCompact(true)), [])
  useEffect(() => keyboard.subscribe('didHide', () => setCompact(false)), [])
  const valuesText = valuesTextOf(values)
  useEffect(() => {
    draft.current = valuesText === shown ? undefined : {values: [...values], shown}
  }, [draft, values, valuesText, shown])

  return {
    values,
    valuesText,
    errors,
    isCompact,
    change(key: string, value: FieldValue) {
      setCompact(true)
      props.onEdit()
      setValues(current => new Map(current).set(key, value))
      // The other marks go too: the next try to send sets them anew.
      if (errors.has(key)) setErrors(new Map())
    },
    validate() {
      const found = findErrors(detailsOf(props.orderOfferEditForm), values)
      // The reports count each empty field.
      for (const [, message] of found) {
        if (message !== REQUIRED_MESSAGE) continue
        showToast(FILL_REQUIRED, {design: 'danger'})
        reportOfferError(props, {
          error_type: 'ValidationError',
          error_message: FILL_REQUIRED,
          order_offer_details: valuesText,
        })
      }
      setErrors(new Map(found))
      return found.length === 0
    },
  }
}

export type OfferForm = ReturnType<typeof useOfferForm>
