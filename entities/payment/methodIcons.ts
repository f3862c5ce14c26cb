import {
  Icon24BankNoteSolid,
  Icon24MasterCard,
  Icon24Mir,
  Icon24Sbp,
  Icon24Visa,
  Icon24WalletSolid,
  type SizedIcon,
} from '~/shared/ui/uikit/icons'
import {R} from '~/shared/ui/uikit-rke/pictures/R'
import {PaymentCardTypes, PaymentMethodTypes} from './paymentCodes'
import type {PaymentMethodRecord} from './paymentRecords'

const PICTURES: Record<string, keyof typeof R.images> = {
  [PaymentMethodTypes.APPLE_PAY]: 'icPaymentApplePay',
  [PaymentMethodTypes.GOOGLE_PAY]: 'icPaymentGooglePay',
  [PaymentMethodTypes.SBER_PAY]: 'icSberPay',
  [PaymentMethodTypes.YOOMONEY]: 'icYookassa',
}

const ICONS: Record<string, SizedIcon> = {
  [PaymentMethodTypes.FROM_BALANCE]: Icon24WalletSolid,
  [PaymentMethodTypes.SBP]: Icon24Sbp,
  [PaymentMethodTypes.SBP_CAN_SAVE]: Icon24Sbp,
  [PaymentMethodTypes.CASH]: Icon24BankNoteSolid,
}

const CARD_ICONS: Record<string, SizedIcon> = {
  [PaymentCardTypes.MASTERCARD.toLowerCase()]: Icon24MasterCard,
  [PaymentCardTypes.VISA.toLowerCase()]: Icon24Visa,
  [PaymentCardTypes.MIR.toLowerCase()]: Icon24Mir,
}

export function getPaymentMethodIconSource({type}: PaymentMethodRecord) {
  const picture = PICTURES[type]
  return picture && R.images[picture]
}

export const getPaymentMethodIconComponent = ({type, cardTyp}: PaymentMethodRecord) =>
  type === PaymentMethodTypes.SAVED_CARD ? CARD_ICONS[cardTyp?.toLowerCase() ?? ''] : ICONS[type]
