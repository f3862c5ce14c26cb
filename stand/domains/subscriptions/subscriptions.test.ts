/*
 * Checks how packages and premium access behave as time passes, and what a package search returns.
 * The tests drive the domain objects directly in a fresh world and move a fake clock past the end
 * of a week.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY} from '../../dates'
import {createLedger} from '../../ledger/createLedger'
import {createWorld} from '../../world'
import {createPackages} from './createPackages'
import {createPremium} from './createPremium'

const {id} = SAMPLE_ACCOUNTS.vera
/**
 * In seconds, as premium durations are, unlike DAY, which is added to the clock in milliseconds.
 */
const MONTH = 30 * 24 * 60 * 60

// Periods are compared with Date.now(), so the clock has to be fake for setSystemTime to move it.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('what has run out is no longer shown as active, and can be bought again', () => {
  const world = createWorld(() => {})
  const premium = world.use(createPremium)
  const packages = world.use(createPackages)
  world.use(createLedger).setBalance(id, 10_000)
  const buyPremium = () => premium.buy(id, {specIds: ['603']}, {})
  // The first category holds the weekly plans, so this package also ends before the clock jumps by
  // 8 days.
  const tariff = packages.screen(id, {initial: true}, '').tariffCategories?.[0]?.tariffs[0]
  // Premium first, package second. It is a function so that both screens are built anew after the
  // clock moves.
  const isShown = () => [
    !!premium.screen(id, '').active,
    !!packages.screen(id, {initial: true}, '').purchased,
  ]

  expect(buyPremium()).toMatchObject({success: true})
  expect(tariff && packages.buy(id, {tariff, selectedServicesIds: [603]})).toEqual({success: true})
  expect(isShown()).toEqual([true, true])
  // A second purchase while the first is running must be refused.
  expect(buyPremium()).toMatchObject({title: 'Уже подключено'})

  jest.setSystemTime(Date.now() + 8 * DAY)
  expect(isShown()).toEqual([false, false])
  expect(buyPremium()).toMatchObject({success: true})
})

// The second search uses a word of a heading; it must find nothing, because only specialty names
// are searched.
test('a search for what a package covers finds specialties, and no heading above them', () => {
  const packages = createWorld(() => {}).use(createPackages)
  expect(packages.search(id, 'кондитер')).toEqual([{type: 'cell', code: '603', name: 'Кондитер'}])
  expect(packages.search(id, 'праздники')).toEqual([])
})

test('a week for one speciality takes nothing from the month of another', () => {
  const world = createWorld(() => {})
  const premium = world.use(createPremium)
  world.use(createLedger).setBalance(id, 10_000)
  premium.buy(id, {specIds: ['603'], duration: MONTH}, {})
  premium.buy(id, {specIds: ['604']}, {})

  // Eight days end the default week of 604 but not the 30 days of 603, so only 604 can be bought
  // again.
  jest.setSystemTime(Date.now() + 8 * DAY)
  expect(premium.buy(id, {specIds: ['603']}, {})).toMatchObject({title: 'Уже подключено'})
  expect(premium.buy(id, {specIds: ['604']}, {})).toMatchObject({success: true})
})
