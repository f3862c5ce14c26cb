// No screen reaches this: the pay panel has its methods from `paymentMethods.ts`.
import type {ImageSourcePropType} from 'react-native'
import {R} from '~/shared/ui/uikit-rke/pictures/R'
import * as codes from './olderCodes'

export const PAYMENT_METHOD_ICONS: Record<string, ImageSourcePropType | null> = {
  [codes.ADD_CARD_TO_PROFILE_VARIANT]: R.images.icCard,
  [codes.PAY_BY_CREDIT_CARD]: R.images.icCard,
  [codes.PAY_METHOD_APPLE]: R.images.icPaymentApplePay,
  [codes.PAY_METHOD_GOOGLE]: R.images.icPaymentGooglePay,
  [codes.PAY_METHOD_VISA]: R.images.icPaymentCardVisa,
  [codes.CARD_NETWORK_VISA_WRAPPER]: R.images.icPaymentCardVisa,
  [codes.PAY_METHOD_MASTERCARD]: R.images.icPaymentCardMastercard,
  [codes.CARD_NETWORK_MASTERCARD_WRAPPER]: R.images.icPaymentCardMastercard,
  [codes.PAY_METHOD_MIR]: R.images.icPaymentCardMir,
  [codes.CARD_NETWORK_MIR_WRAPPER]: R.images.icPaymentCardMir,
  [codes.PAY_METHOD_BALANCE]: R.images.icPaymentBalance,
  [codes.PAY_METHOD_UP_BALANCE]: null,
  [codes.UNKNOWN_DISPLAY_TYPE]: null,
}

export const defaultTypeToIconMapper = (displayType: string) => PAYMENT_METHOD_ICONS[displayType]
