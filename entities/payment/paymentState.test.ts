import {type PaymentNews, PRESS, stateAfter} from './paymentState'

test.each<[string, PaymentNews[], string, string]>([
  ['a press', [], 'leaving', 'nothing'],
  ['a refusal', ['refused'], 'unpaid', 'pay'],
  ['a purchase', ['bought'], 'paid', 'pay'],
  ['a lost answer', ['noAnswer'], 'doubt', 'lookAndAsk'],
  ['a lost answer of what the history shows', ['noAnswer', 'shown'], 'paid', 'pay'],
  ["a lost answer of what the history doesn't show", ['noAnswer', 'notShown'], 'doubt', 'lookAndAsk'],
  ['a top-up that is only said to have gone through', ['accepted', 'notShown'], 'doubt', 'lookAndAsk'],
  ['a top-up that shows', ['accepted', 'shown'], 'paid', 'pay'],
  ["the bank's page", ['sentToBank'], 'atBank', 'nothing'],
  ['back from the bank, with the money', ['sentToBank', 'shown'], 'paid', 'pay'],
  ['back from the bank, without it', ['sentToBank', 'notShown'], 'notArrived', 'pay'],
  ['back from the bank, with a silent history', ['sentToBank', 'noAnswer'], 'doubt', 'lookAndAsk'],
  ['a purchase after the bank', ['sentToBank', 'bought'], 'paid', 'pay'],
  ['one that the bank paid nothing for', ['sentToBank', 'refused'], 'notArrived', 'pay'],
  ['one whose second request is refused', ['sentToBank', 'noAnswer', 'refused'], 'doubt', 'lookAndAsk'],
  ['a bid that a late bank has paid for', ['sentToBank', 'refused', 'shown'], 'paid', 'pay'],
  ['news that comes after the end', ['bought', 'noAnswer'], 'paid', 'pay'],
])('%s', (_, news, state, press) => {
  const end = news.reduce(stateAfter, 'leaving')
  expect([end, PRESS[end]]).toEqual([state, press])
})
