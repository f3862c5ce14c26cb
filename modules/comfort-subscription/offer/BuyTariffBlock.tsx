import {useWriteOnce} from '@vandro/hooks'
import {UNKNOWN_ERROR_TEXT} from '@vandro/ke-common/constants/appConstants'
import {getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {
  type ComfortButton,
  type ComfortTariff,
  refetchComfortSubscription,
} from '~/entities/ke-profile-entity'
import {BottomBar, Button, useModalSheet, useTheme} from '~/shared/ui/uikit'
import {COMFORT_ACTION, logFailure} from '../comfortActions'
import {handleFreeBuy} from '../sheets/buyResults'
import {AutoBillConfirmModalContent, ConfirmModal} from '../sheets/ConfirmModal'
import {ConsentRows} from '../sheets/disclaimers'
import {useDisclaimerCheckboxes} from '../sheets/useDisclaimerCheckboxes'
import {buyTariff} from '../tariffs/tariffRequests'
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

  const [handleConfirm, isBuying] = useWriteOnce(async ({action}: ComfortButton) => {
    if (action === COMFORT_ACTION.CLOSE_MODAL) return confirmation.close()
    if (!consents.checkNeededDisclaimersChecked()) return
    const result = await connect(tariff)
    confirmation.hide()
    handleFreeBuy(result)
  })

  return (
    <BottomBar style={{backgroundColor: colors.g100}}>
      <Button variant="primaryDark" onPress={confirmation.open}>
        Подключить
      </Button>
      {!!tariff.modalInfo && (
        <ConfirmModal
          sheet={confirmation}
          modalInfo={tariff.modalInfo}
          isBusy={isBuying}
          onPressButton={handleConfirm}
        >
          <AutoBillConfirmModalContent modalInfo={tariff.modalInfo} />
          <ConsentRows consents={consents} />
        </ConfirmModal>
      )}
    </BottomBar>
  )
}

async function connect(tariff: ComfortTariff) {
  try {
    return (await buyTariff(tariff, false)) ?? {title: UNKNOWN_ERROR_TEXT}
  } catch (error) {
    logFailure(error, 'useBuyKePrepComfortSubscriptionMutation error')
    // It may be only the answer that was lost.
    void refetchComfortSubscription()
    return {title: getMessageFromError(error) || UNKNOWN_ERROR_TEXT}
  }
}
