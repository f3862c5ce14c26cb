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

/** Whole roubles: "1 500.75" is 1500. */
const readPrice = (text: string) => (text ? Number(text.replace(/\..*|\D/gs, '')) : undefined)

export function useSpecialitySettingsForm(specialty: SpecialtyNode) {
  const pending = useAtomValue(specialityEditorAtoms.pricesToSave)[specialty.id]
  const warnings = useAtomValue(specialityEditorRkeAtoms.priceWarnings)[specialty.id]
  const isValidating = useAtomValue(specialityEditorRkeAtoms.isValidating)

  // Never a mix of the two: what a pending price lacks, the specialist has removed.
  const current = pending ?? savedPriceOf(specialty)
  const initialFormState = {...current, edizm_id: current.edizm_id || NO_UNIT}

  const [priceFrom, setPriceFrom] = useState(String(initialFormState.price_from ?? ''))
  const [priceTo, setPriceTo] = useState(String(initialFormState.price_to ?? ''))
  const [edizmId, setEdizmId] = useState(initialFormState.edizm_id)
  const [isRange, setIsRange] = useState(initialFormState.is_range)
  const [comment, setComment] = useState(initialFormState.comment)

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
    ...{priceFrom, setPriceFrom, priceTo, setPriceTo, edizmId, setEdizmId},
    ...{isRange, setIsRange, comment, setComment},
    initialFormState,
    formState,
    hasChanges: !isPricesEqual(formState, initialFormState),
    warnings,
    showPriceFromError: hasError(WarningId.WARNING_ID_PRICE_FROM),
    showPriceToError: hasError(WarningId.WARNING_ID_PRICE_TO),
    showCommentError: hasError(WarningId.WARNING_ID_COMMENT),
    isValidating,
    unitsList: specialty.units?.map(({id, name}) => ({label: name, value: id})) ?? [],
    currency: currencyOf(specialty),
  }
}
