/*
 * Checks the small pure helpers that prepare an order's snippet for display: photo corners, price
 * text, location and status label. Each table row holds the input and the exact result expected.
 */
import {getOrderStatusLabel} from './getOrderStatusLabel'
import {getSnippetPhotoBorders} from './snippetPhotos'
import {formatPriceForAccessibility, getSnippetPriceString} from './snippetPrice'
import {locationNotEmpty} from './snippets'

// Corners run clockwise from the top left. Photo 1 of 3 in a block is the lower left one, so only
// its last corner is 16; in one row it is in the middle and all four are 4.
test.each([
  [0, 1, true, [16, 16, 16, 16]],
  [0, 2, false, [16, 4, 4, 16]],
  [1, 3, true, [4, 4, 4, 4]],
  [2, 3, true, [4, 16, 16, 4]],
  [0, 3, false, [16, 4, 4, 4]],
  [1, 3, false, [4, 4, 4, 16]],
  [2, 4, false, [4, 16, 16, 4]],
  [3, 4, false, [4, 4, 4, 4]],
])('photo %i of %i (in one row: %s) has the corners %j', (index, count, isOneRow, corners) => {
  const {topL, topR, bottomR, bottomL} = getSnippetPhotoBorders(index, count, isOneRow)
  expect([topL, topR, bottomR, bottomL]).toEqual(corners)
})

// A missing part leaves no extra space in the written price, but still takes its own line in the
// spoken one.
test.each([
  [
    {prefix: 'от', value: '500', suffix: '₽ за час'},
    'от 500 ₽ за час',
    '\n    от\n    500\n    рублей за час\n  ',
  ],
  [{prefix: null, value: '500', suffix: ''}, '500', '\n    \n    500\n    \n  '],
])('the price %j is written and read out without its missing parts', (price, written, spoken) => {
  expect([getSnippetPriceString(price), formatPriceForAccessibility(price)]).toEqual([written, spoken])
})

test('a location with only an empty list of places is still one', () => {
  expect([{geoplaces: []}, {address: ''}, null].map(locationNotEmpty)).toEqual([true, false, false])
})

// `toEqual` passes over undefined fields, so rows without a `statusTheme` needn't list `theme`.
test.each([
  [
    {s4status: 'А', s4legend: 'Б', type4legend: 'wait', color4status: '#123'},
    {title: 'А', color: '#123'},
  ],
  [
    {s4legend: 'Б', type4legend: 'wait', statusTheme: 'dark'},
    {title: 'Б', color: '#999999', theme: 'dark'},
  ],
  [
    {s4legend: 'Б', type4legend: 'new'},
    {title: 'Б', color: 'rgba(0, 0, 0, 0.2)'},
  ],
  [{s4status: '', color4status: '#123'}, null],
])('the status %j is labelled %j', (status, label) => {
  expect(getOrderStatusLabel(status)).toEqual(label)
})
