/*
 * Feeds a faked server answer through `fetchPaymentVariants` to pin which types are lowered:
 * 'VISA' is, while 'cardVisa' and 'QIWI' come back as sent.
 */
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {fetchPaymentVariants} from './paymentVariants'

jest.mock('@vandro/network/mobileApi/fetchKeApiV2')

test('a type is written in small letters only where that gives it an icon', async () => {
  const paymentVariants = ['VISA', 'cardVisa', 'QIWI'].map(type => ({type}))
  jest.mocked(fetchKeApiV2).mockResolvedValue({data: {paymentVariants}})
  expect((await fetchPaymentVariants()).map(({type}) => type)).toEqual(['visa', 'cardVisa', 'QIWI'])
})
