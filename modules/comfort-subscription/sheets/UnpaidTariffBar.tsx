import {useAtomValue} from 'jotai'
import type {ComfortButton, ComfortTariff} from '~/entities/ke-profile-entity'
import {isPurchaseUnderWayAtom} from '~/modules/payment'
import {BottomBar, type BottomBarProps, Button, useModalSheet} from '~/shared/ui/uikit'
import {COMFORT_ACTION} from '../comfortActions'
import {AutoBillConfirmModalContent, ConfirmModal} from './ConfirmModal'
import {ConsentRows} from './disclaimers'
import {useDisclaimerCheckboxes} from './useDisclaimerCheckboxes'

interface Props extends Pick<BottomBarProps, 'useDivider' | 'style'> {
  tariff: ComfortTariff
  label: string
  /** Each opening of the question begins without consents. */
  forgetsConsents?: boolean
  onConfirmed(): void
}

/**
 * The button that connects a tariff without a payment form, and the question before it. A tariff for which the server
 * has no question can't be connected: its button opens nothing.
 */
export function UnpaidTariffBar({tariff, label, forgetsConsents, onConfirmed, ...bar}: Props) {
  const consents = useDisclaimerCheckboxes(tariff)
  const confirmation = useModalSheet(forgetsConsents ? consents.refreshConfirmState : undefined)
  const isPurchaseUnderWay = useAtomValue(isPurchaseUnderWayAtom)

  function onPressButton({action}: ComfortButton) {
    if (action === COMFORT_ACTION.CLOSE_MODAL) return confirmation.close()
    if (!consents.checkNeededDisclaimersChecked()) return
    confirmation.hide()
    onConfirmed()
  }

  return (
    <BottomBar {...bar}>
      <Button variant="primaryDark" loading={isPurchaseUnderWay} onPress={confirmation.open}>
        {label}
      </Button>
      {!!tariff.modalInfo && (
        <ConfirmModal sheet={confirmation} modalInfo={tariff.modalInfo} onPressButton={onPressButton}>
          <AutoBillConfirmModalContent modalInfo={tariff.modalInfo} />
          <ConsentRows consents={consents} />
        </ConfirmModal>
      )}
    </BottomBar>
  )
}
