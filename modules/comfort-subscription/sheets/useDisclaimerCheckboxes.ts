/*
 * Keeps two lists of codes for one tariff: the consents that are ticked and those marked as
 * missing. A tap flips the tick and lifts the mark; the check before a purchase compares the ticks
 * with the disclaimers that have a checkbox and marks the rest.
 */
import {useUpdateEffect} from '@vandro/hooks'
import compact from 'lodash/compact'
import without from 'lodash/without'
import xor from 'lodash/xor'
import {useState} from 'react'
import type {ComfortTariff} from '~/entities/ke-profile-entity'
import {offerScreenEvents} from '../comfortAnalytics'

/** The consents that must be given before this tariff is bought. The reports count them all to the offer. */
export function useDisclaimerCheckboxes(tariff: ComfortTariff) {
  const disclaimers = compact(tariff.modalInfo?.disclaimers)
  const [checkedDisclaimers, setChecked] = useState<string[]>([])
  const [errorDisclaimers, setErrors] = useState<string[]>([])
  useUpdateEffect(() => setChecked([]), [tariff])

  return {
    disclaimers,
    /** Codes, as are those of `errorDisclaimers`. */
    checkedDisclaimers,
    errorDisclaimers,

    onPressDisclaimerCheckbox(code: string) {
      offerScreenEvents.interacted('DisclaimerCheckbox')
      setErrors(codes => without(codes, code))
      // Adds the code or, if it is there already, removes it: ['a'] and 'b' give ['a', 'b'], and a
      // second tap on 'b' gives ['a'] again.
      setChecked(codes => xor(codes, [code]))
    },

    /** Marks those that are missing. */
    checkNeededDisclaimersChecked() {
      // A disclaimer without a checkbox never blocks the purchase, so a tariff that has none with
      // a checkbox passes at once.
      const missing = disclaimers.filter(
        ({code, hasCheckbox}) => hasCheckbox && !checkedDisclaimers.includes(code),
      )
      const areAllGiven = missing.length === 0
      if (!areAllGiven) setErrors(missing.map(({code}) => code))
      offerScreenEvents.interacted('subscribe_confirm', {
        widget_state: areAllGiven ? 'checkbox success' : 'checkbox error',
      })
      return areAllGiven
    },

    refreshConfirmState() {
      setChecked([])
      setErrors([])
    },
  }
}

export type Consents = ReturnType<typeof useDisclaimerCheckboxes>
