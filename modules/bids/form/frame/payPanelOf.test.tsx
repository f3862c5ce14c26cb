import type {BidSlide, BidType} from '~/entities/order'
import {PaymentType} from '~/entities/payment'
import {payPanelOf} from './payPanelOf'

const full_view = {price: {price: 100, base_price: 120}}
const paid: BidSlide = {paymentInfo: {price: 70, currency: '₽'}}

test.each<[BidType, boolean, BidSlide, object | undefined]>([
  ['zayavka', true, {}, {paymentType: PaymentType.OTCLICK, price: 100, basePrice: 120, currency: 'руб.'}],
  ['zayavka', true, paid, {paymentType: PaymentType.OTCLICK, price: 70, basePrice: 0, currency: '₽'}],
  ['zayavka', false, paid, undefined],
  ['tml', true, paid, {paymentType: PaymentType.TML, price: 70, basePrice: 0, currency: '₽'}],
  ['tml', true, {}, undefined],
  ['tm_utochn', true, paid, undefined],
])(
  'the pay panel of "%s" (paid per response: %s) with the slide %j',
  (bidType, is_lidgen, bidSlide, panel) => {
    const asked = payPanelOf({bidType, bidSlide, order: {id: '1', is_lidgen, full_view}})
    expect(asked && {...asked, priceColor: undefined}).toEqual(panel)
  },
)
