import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createPayments} from '../payments/createPayments'
import {domain} from '.'

const {maxim} = SAMPLE_ACCOUNTS
const caller = {account: maxim, token: '', headers: {host: 'stand'}}

test('a renewal is paid only by the method that the bank has bound', () => {
  const world = createWorld(() => {})
  const {mutation} = domain(world)
  const payments = world.use(createPayments)
  const choose = (paymentType: string) =>
    mutation?.setKePrepComfortSubscriptionPaymentType?.({paymentType}, caller)
  const request = {
    payInfo: 'card',
    amount: {value: '1'},
    isZelkoComfortPaymentMethod: true,
    saveCard: true,
  }
  payments.payOnPage(payments.create({caller, request, money: 1, source: ''}))

  expect(choose('SBP')).toMatchObject({success: false})
  expect(choose('BANK_CARD')).toMatchObject({success: true})
})
