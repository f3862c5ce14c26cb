import {usePersistCallback} from '@vandro/hooks'
import {openPortal, useRkeNavigation} from '@vandro/rke-navigation'
import {useCallback, useEffect, useState} from 'react'
import type {SpecialtyNode} from '~/entities/specialties'
import {createSheetPortal} from '~/shared/route-sheet'
import {SpecialitySettings} from './SpecialitySettings'

const SpecialtySettingsPortal = createSheetPortal('specialtySettings', SpecialitySettings, ({onClose}) => ({
  type: 'fullHeight',
  onClosed: onClose,
}))

/** The screen draws `priceSheet`; `openPrice` never changes. */
export function usePriceSheet() {
  const navigation = useRkeNavigation()
  // A new record for each opening: a link may have taken the last sheet away without `onClose`.
  const [edited, setEdited] = useState<{specialty: SpecialtyNode}>()
  const forget = useCallback(() => setEdited(undefined), [])
  const openPrice = usePersistCallback((specialty: SpecialtyNode) => {
    if (navigation.isFocused()) setEdited({specialty})
  })

  useEffect(() => {
    if (edited) openPortal('specialtySettings')
  }, [edited])

  return {openPrice, priceSheet: edited && <SpecialtySettingsPortal {...edited} onClose={forget} />}
}
