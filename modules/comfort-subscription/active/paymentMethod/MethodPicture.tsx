/*
 * Draws the small picture of a payment method. A saved card is looked up by its network and
 * anything else by its type; both tables give names of images in R.images.
 */
import {StyleSheet} from 'react-native'
import type {PaymentMethodRecord} from '~/entities/payment'
import {Image} from '~/shared/ui/uikit'
import {R} from '~/shared/ui/uikit-rke'

type Pictures = Record<string, keyof typeof R.images>

const BY_TYPE: Pictures = {
  fromBalance: 'icPaymentBalance',
  applePay: 'icPaymentApplePay',
  googlePay: 'icPaymentGooglePay',
  sbp: 'icSBP',
  sbpCanSave: 'icSBP',
  sber_pay: 'icSberPay',
  cash: 'icCash',
  yoomoney: 'icYookassa',
}

const BY_NETWORK: Pictures = {
  mastercard: 'icPaymentCardMastercard',
  visa: 'icPaymentCardVisa',
  mir: 'icPaymentCardMir',
}

function getPaymentMethodIcon({type, cardTyp}: PaymentMethodRecord) {
  // Lowercasing fits the network to the keys, so 'VISA' gives icPaymentCardVisa. A missing or
  // unlisted network, like an unlisted type, finds no name and ends as icCard.
  const name = type === 'savedCard' ? BY_NETWORK[cardTyp?.toLowerCase() ?? ''] : BY_TYPE[type]
  return R.images[name ?? 'icCard']
}

export const MethodPicture = ({method}: {method: PaymentMethodRecord}) => (
  <Image source={getPaymentMethodIcon(method)} resizeMode="contain" style={styles.picture} />
)

const styles = StyleSheet.create({picture: {width: 30, height: 24}})
