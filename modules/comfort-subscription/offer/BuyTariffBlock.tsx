import {useAtomValue} from 'jotai'
import type {ComfortButton, ComfortTariff} from '~/entities/ke-profile-entity'
import {buyFromBalance, isPurchaseUnderWayAtom} from '~/modules/payment'
import {BottomBar, Button, useModalSheet, useTheme} from '~/shared/ui/uikit'
import {COMFORT_ACTION} from '../comfortActions'
import {handleFreeBuy} from '../sheets/buyResults'
import {AutoBillConfirmModalContent, ConfirmModal} from '../sheets/ConfirmModal'
import {ConsentRows} from '../sheets/disclaimers'
import {useDisclaimerCheckboxes} from '../sheets/useDisclaimerCheckboxes'
import {buyTariff, withoutPaymentForm} from '../tariffs/tariffRequests'
import {ZelkoComfortPaymentForm} from '../tariffs/ZelkoComfortPaymentForm'

interface Props {
  tariff: ComfortTariff
}

export const BuyTariffBlock = ({tariff}: Props) =>
  tariff.needToPay ? (
    <ZelkoComfortPaymentForm selectedTariff={tariff} />
  ) : (
    <TariffBuyWithoutPaymentBlock tariff={tariff} />
  )

function TariffBuyWithoutPaymentBlock({tariff}: Props) {
  const {colors} = useTheme()
  const confirmation = useModalSheet()
  const consents = useDisclaimerCheckboxes(tariff)

  const isPurchaseUnderWay = useAtomValue(isPurchaseUnderWayAtom)

  function handleConfirm({action}: ComfortButton) {
    if (action === COMFORT_ACTION.CLOSE_MODAL) return confirmation.close()
    if (!consents.checkNeededDisclaimersChecked()) return
    confirmation.hide()
    void buyFromBalance({
      ...withoutPaymentForm(tariff),
      buy: checkTransaction => buyTariff(tariff, checkTransaction),
      onResult: handleFreeBuy,
    })
  }

  return (
    <BottomBar style={{backgroundColor: colors.g100}}>
      <Button variant="primaryDark" loading={isPurchaseUnderWay} onPress={confirmation.open}>
        Подключить
      </Button>
      {!!tariff.modalInfo && (
        <ConfirmModal sheet={confirmation} modalInfo={tariff.modalInfo} onPressButton={handleConfirm}>
          <AutoBillConfirmModalContent modalInfo={tariff.modalInfo} />
          <ConsentRows consents={consents} />
        </ConfirmModal>
      )}
    </BottomBar>
  )
}
