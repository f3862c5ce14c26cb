/*
 * Checks how the server's slide and the specialist's edits combine into a draft, what the bid
 * takes from it and what keeps it from being sent. The helpers build a slide and lay edits over
 * it, so a case names just what differs from a plain, editable form.
 */
import type {BidSlide, StavkaElement} from '~/entities/order'
import {bidFieldsOf, draftOf, type Edits, faultOf, withTemplate} from './bidDraft'

/**
 * The default unit, 1, stands second on purpose: a test that expects it can't pass by taking the
 * first of the list.
 */
const units = [
  {id: 2, name: 'час'},
  {id: 1, name: 'усл.'},
]

/**
 * The case's price fields are spread last and so replace the defaults.
 */
const slideWith = (price: Partial<StavkaElement>): BidSlide => ({
  elements: [
    {name: 'stavka', required: true, range_access: true, edizms: units, ...price},
    {name: 'comments4client', required: true, value: 'От сервера'},
    {name: 'send_contacts', value: true},
  ],
})

const draft = (price: Partial<StavkaElement>, edits: Partial<Edits>, isUtochn = false) =>
  draftOf(slideWith(price), {price: {}, isPromoted: false, ...edits}, isUtochn)

/**
 * Holds an exact price and both bounds at once, to show that the mode decides which of them are
 * sent.
 */
const typed = {nk_stoim: 500, nk_stoim_min: 300, nk_stoim_max: 400}

// In the last case the server gives no lower bound. It is read as 0, which means no price, so the
// upper bound of 700 goes alone.
test.each<[string, Partial<StavkaElement>, Edits['price'], object]>([
  ['an untouched price follows the server', {value: '900'}, {}, {nk_stoim: 900, nk_edizm: 1}],
  [
    'a typed price outlives a reload',
    {value: '900'},
    {nk_stoim: 500, nk_edizm: 2},
    {nk_stoim: 500, nk_edizm: 2},
  ],
  ['an emptied price stays empty', {value: '900'}, {nk_stoim: 0}, {nk_edizm: 1}],
  [
    'a price that has become fixed wins',
    {value: '900', is_disabled: true},
    typed,
    {nk_stoim: 900, nk_edizm: 1},
  ],
  ['a unit that is gone gives way', {}, {nk_edizm: 7}, {nk_edizm: 1}],
  ['without a mode the price is exact', {}, typed, {nk_stoim: 500, nk_edizm: 1}],
  [
    'a range sends only its bounds',
    {},
    {...typed, nk_stoim_range: 1},
    {nk_stoim_min: 300, nk_stoim_max: 400, nk_edizm: 1},
  ],
  ["the server's range", {range: 1, value2: '700'}, {}, {nk_stoim_max: 700, nk_edizm: 1}],
])('%s', (_what, element, price, sent) => {
  // The fields that aren't about the price are taken out, so the cases needn't repeat them.
  const {nk_comment, send_contacts, is_bid_promoted, ...prices} = bidFieldsOf(draft(element, {price}))
  // toEqual passes over keys whose value is undefined, which is how a price that isn't sent
  // appears here.
  expect(prices).toEqual(sent)
})

test('a question sends no contacts unless the specialist asks for it', () => {
  const sends = (edits: Partial<Edits>, isUtochn: boolean) => draft({}, edits, isUtochn).send_contacts
  expect([sends({}, false), sends({}, true), sends({sendsContacts: true}, true)]).toEqual([true, false, true])
})

test.each([
  [1, true],
  [-1, false],
])('a chosen promotion whose offer has the status %i is sent: %s', (status, isSent) => {
  const slide = {promotionInfo: {title: '', description: '', status}}
  expect(draftOf(slide, {price: {}, isPromoted: true}, false).is_bid_promoted).toBe(isSent)
})

// Each smiling face takes two UTF-16 units but counts as one letter, so three of them fit the
// limit while the four letters of "Алло" don't. In the last case the exact price of 1 doesn't
// help, since a range is judged by its bounds and both are 0.
test.each<[Partial<Edits>, string | undefined]>([
  [{comment: ''}, 'comment'],
  [{comment: '🙂🙂🙂'}, 'price'],
  [{comment: '🙂🙂🙂', price: {nk_stoim: 1}}, undefined],
  [{comment: 'Алло', price: {nk_stoim: 1}}, 'comment'],
  [{comment: 'Да', price: {nk_stoim: 1, nk_stoim_range: 1}}, 'price'],
])('with a limit of three letters, the fault of %j is %s', (edits, fault) => {
  expect(faultOf(draft({}, edits), slideWith({}), 3)).toBe(fault)
})

test.each([
  [undefined, 'Могу завтра.'],
  ['  Добрый день! ', 'Добрый день! Могу завтра.'],
])('a template joins the comment %j', (comment, joined) => {
  expect(withTemplate(comment, 'Могу завтра.')).toBe(joined)
})
