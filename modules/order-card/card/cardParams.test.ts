/*
 * Checks with one order of mixed codes how paramsByBlock splits and sorts them.
 */
import {paramsByBlock} from './cardParams'

test("parameters reach their blocks in the server's order, and the order's own notices come last", () => {
  // Codes of different blocks are interleaved, so any regrouping would show. 'orderSurvey' and
  // 'price' must stay out of the general list.
  const codes = [
    'wishes',
    'formatz',
    'additionalInfo',
    'orderSurvey',
    'geo',
    'badgeAskPrice',
    'aim',
    'orderDetails',
    'price',
  ]
  const blocks = paramsByBlock({
    id: '7',
    full_view: {
      params: codes.map(code => ({code, label: code, txt: code})),
      alerts: ['Первое', 'Второе'],
      arepl: {title: 'Нельзя'},
    },
  })

  expect(blocks.general.map(({code}) => code)).toEqual(['wishes', 'aim'])
  expect(blocks.placement.map(({code}) => code)).toEqual(['formatz', 'geo'])
  expect(blocks.badges.map(({code}) => code)).toEqual(['badgeAskPrice'])
  // The code table names orderDetails first, yet additionalInfo leads here because the server sent
  // it first.
  expect(blocks.baseInfo.map(({txt, details}) => [txt, details?.type])).toEqual([
    ['additionalInfo', undefined],
    ['orderDetails', undefined],
    ['Нельзя', 'error'],
    ['Первое', 'warn'],
    ['Второе', 'warn'],
  ])
})
