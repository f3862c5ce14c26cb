/*
 * Chooses how a tariff is bought. One that needs payment gets the payment form; for the rest a bar
 * with a button is enough, and its confirmation sends the purchase through buyFromBalance. The
 * result of that goes to handleFreeBuy, not back to this component.
 */
import type {ComfortTariff} from '~/entities/ke-profile-entity'
import {buyFromBalance} from '~/modules/payment'
import {useTheme} from '~/shared/ui/uikit'
import {handleFreeBuy} from '../sheets/buyResults'
import {UnpaidTariffBar} from '../sheets/UnpaidTariffBar'
import {tariffPurchase, withoutPaymentForm} from '../tariffs/tariffRequests'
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
  const connect = () =>
    void buyFromBalance({
      ...withoutPaymentForm(tariff),
      // Passed as a function because checkTransaction comes from buyFromBalance, so the request
      // can't be built any earlier.
      requestFor: checkTransaction => tariffPurchase(tariff, checkTransaction),
      onResult: handleFreeBuy,
    })
  return (
    <UnpaidTariffBar
      tariff={tariff}
      label="Подключить"
      style={{backgroundColor: colors.g100}}
      onConfirmed={connect}
    />
  )
}
