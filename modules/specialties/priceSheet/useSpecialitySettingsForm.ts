import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {digitsOnly, wholeNumberText} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {
  currencyOf,
  isPricesEqual,
  type ServicePrice,
  type SpecialtyNode,
  savedPriceOf,
  specialityEditorAtoms,
  specialityEditorRkeAtoms,
  ValidationStatus,
  WarningId,
} from '~/entities/specialties'

const NO_UNIT = '0'

export const priceSubject = ({id}: SpecialtyNode) => `price-${id}`

/** Whole roubles: "1 500,75" is 1500. */
const readPrice = (text: string) => (text ? Number(digitsOnly(wholeNumberText(text))) : undefined)

export function useSpecialitySettingsForm(specialty: SpecialtyNode) {
  const pending = useAtomValue(specialityEditorAtoms.pricesToSave)[specialty.id]
  const warnings = useAtomValue(specialityEditorRkeAtoms.priceWarnings)[specialty.id]
  const isValidating = useAtomValue(specialityEditorRkeAtoms.isValidating)

  // Never a mix of the two: what a pending price lacks, the specialist has removed.
  const current = pending ?? savedPriceOf(specialty)
  const initialFormState = {...current, edizm_id: current.edizm_id || NO_UNIT}

  // What was typed before, and is being checked or did not pass, would have to be typed again.
  const sent = useSentValue<ServicePrice>(priceSubject(specialty))
  const refused = useAtomValue(specialityEditorRkeAtoms.refusedPrices)[specialty.id]
  const start = sent ?? refused ?? initialFormState

  const [priceFrom, setPriceFrom] = useState(String(start.price_from ?? ''))
  const [priceTo, setPriceTo] = useState(String(start.price_to ?? ''))
  const [edizmId, setEdizmId] = useState(start.edizm_id ?? NO_UNIT)
  const [isRange, setIsRange] = useState(start.is_range)
  const [comment, setComment] = useState(start.comment)

  const formState: ServicePrice = {
    price_from: readPrice(priceFrom),
    price_to: readPrice(priceTo),
    edizm_id: edizmId,
    is_range: isRange,
    comment,
  }
  const hasError = (field: WarningId) =>
    !!warnings?.some(({id, type}) => id === field && type === ValidationStatus.VALIDATION_STATUS_ERROR)

  return {
    ...{priceFrom, priceTo, edizmId, setEdizmId},
    // What the price will be is seen at once: of "1500-2000" it is 1500.
    setPriceFrom: (typed: string) => setPriceFrom(wholeNumberText(typed)),
    setPriceTo: (typed: string) => setPriceTo(wholeNumberText(typed)),
    ...{isRange, setIsRange, comment, setComment},
    formState,
    refused,
    hasChanges: !isPricesEqual(formState, initialFormState),
    showPriceFromError: hasError(WarningId.WARNING_ID_PRICE_FROM),
    showPriceToError: hasError(WarningId.WARNING_ID_PRICE_TO),
    showCommentError: hasError(WarningId.WARNING_ID_COMMENT),
    isValidating,
    unitsList: specialty.units?.map(({id, name}) => ({label: name, value: id})) ?? [],
    currency: currencyOf(specialty),
  }
}
