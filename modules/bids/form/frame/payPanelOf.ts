import {BidPromoTypes} from '~/entities/ke-profile-entity'
import {type BidSlide, isBidTypePpkLike, isBidTypeTml} from '~/entities/order'
import {PaymentType} from '~/entities/payment'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {BidForm} from '../BidForm'

const pricesOf = ({old_price, price, currency}: NonNullable<BidSlide['paymentInfo']>) => ({
  basePrice: old_price ?? 0,
  price: price ?? 0,
  currency: currency ?? '',
})

/** What the pay panel asks for; nothing where the bid is sent by a plain button. */
export function payPanelOf({order, bidSlide, bidType}: Pick<BidForm, 'order' | 'bidSlide' | 'bidType'>) {
  const paymentInfo = bidSlide?.paymentInfo
  const response = order?.is_lidgen && !isBidTypePpkLike(bidType) && order.full_view?.price
  if (response) {
    return {
      paymentType: PaymentType.OTCLICK,
      priceColor: response.bidPromoType === BidPromoTypes.DISCOUNT ? COLORS.success500 : COLORS.g500,
      ...pricesOf(
        paymentInfo ?? {
          old_price: response.base_price,
          price: response.price,
          currency: response.rub || 'руб.',
        },
      ),
    }
  }
  return paymentInfo && isBidTypeTml(bidType)
    ? {paymentType: PaymentType.TML, ...pricesOf(paymentInfo)}
    : undefined
}
