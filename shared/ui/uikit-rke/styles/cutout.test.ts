const mockPhone = {isIos: true, modelId: '', top: 0, bottom: 0, window: {width: 500, height: 1000}}

jest.mock('@vandro/utils-rn', () => ({IS_IOS: mockPhone.isIos}))
jest.mock('~/platform/deviceInfo', () => ({deviceInfo: {modelId: () => mockPhone.modelId}}))
jest.mock('~/platform/statusBar', () => ({statusBar: {height: () => mockPhone.top}}))
jest.mock('~/platform/screen', () => ({
  screen: {initialInsets: () => mockPhone, window: () => mockPhone.window},
}))

const USUAL = {...mockPhone}

test.each([
  ['Android', {isIos: false, top: 28, bottom: 24}, [28, 28, 0, 72]],
  ['an iPhone with a home button', {modelId: 'iPhone14,6'}, [20, 20, 0, 72]],
  ['an iPhone with an island', {modelId: 'iPhone15,2', top: 47}, [59, 48, 34, 102]],
  ['a new iPhone with known insets', {modelId: 'iPhone30,1', top: 62}, [62, 51, 34, 102]],
  ['a new iPhone with a known window', {window: {width: 390, height: 844}}, [47, 34, 34, 102]],
  ['a wholly unknown iPhone', {modelId: 'iPhone30,1', top: 71, bottom: 30}, [71, 71, 34, 102]],
  ['a wholly unknown iPhone without a home indicator', {top: 22}, [22, 22, 0, 72]],
])('%s: top inset, end of the cut-out, bottom inset, actions bar', (_, phone, expected) => {
  Object.assign(mockPhone, USUAL, phone)
  jest.resetModules()
  const {getTopInset, getBottomInset}: typeof import('./cutout') = require('./cutout')
  const {ACTIONS_BAR_HEIGHT}: typeof import('../actionsBar/heights') = require('../actionsBar/heights')
  expect([getTopInset(), getTopInset(true), getBottomInset(), ACTIONS_BAR_HEIGHT]).toEqual(expected)
})
