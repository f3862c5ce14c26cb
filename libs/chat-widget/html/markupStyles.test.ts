/*
 * Checks which styles the attributes of the markup turn into, mostly with tables of attributes and
 * the exact style expected. `undefined` means no style at all, which is not the same as an empty
 * object.
 */
import type {Theme} from '~/shared/ui/uikit'
import {
  composeGapValue,
  getAnchorStyles,
  getLineLimit,
  getMixedMessageHtmlStyles,
  getPaddingXForCardSize,
} from './markupStyles'

/**
 * The two fonts differ only in line height, 22 against 20, so the `bodyM` row below shows which of
 * them was taken.
 */
const THEME = {
  colors: {zelkoBrand: 'red', g450: 'grey'},
  oldFonts: {BodyM: {fontSize: 15, lineHeight: 22}, BodyMCompact: {fontSize: 15, lineHeight: 20}},
} as unknown as Theme

// A later margin replaces an earlier one, hence 12, and `mt-3` is dropped as it is no known step.
// `constructor` makes sure that a name which objects inherit isn't taken for a layout. `justify`
// isn't accepted, yet its presence keeps `align` from being used.
test.each([
  [{}, undefined],
  [{'data-layout': 'mb-8  mb-12 mt-3 gap-8'}, {marginBottom: 12}],
  [{'data-layout': 'constructor'}, undefined],
  [{'data-type': 'card s l'}, {paddingTop: 24, paddingHorizontal: 24, paddingBottom: 20}],
  [{'data-type': 'subtitle title'}, {marginTop: -10, marginBottom: 12}],
  [
    {'data-text': 'truncate bodyM', 'data-color': 'g450'},
    {color: 'grey', fontSize: 15, lineHeight: 20},
  ],
  [{'data-color': '#123456'}, {color: '#123456'}],
  [{'data-color': 'g450', 'data-icon': 'star'}, undefined],
  [{align: 'right'}, {textAlign: 'right'}],
  [{align: 'right', 'data-text-align': 'justify'}, undefined],
])('%j is drawn with %j', (attributes, style) => {
  expect(getMixedMessageHtmlStyles(attributes, THEME)).toEqual(style)
})

test.each([
  [{href: 'https://zelko.example'}, 'red'],
  [{'data-action-id': '7', 'data-color': 'g450'}, 'grey'],
  [{}, undefined],
])('the link %j and its underline are %s', (attributes, color) => {
  const style = getAnchorStyles(attributes, THEME)
  expect([style?.color, style?.textDecorationColor]).toEqual([color, color])
})

test('only the first gap counts, a card is sized by its text, and "truncate" wins over a number of lines', () => {
  expect(['row gap-8', 'row gap-3 gap-8'].map(composeGapValue)).toEqual([{gap: 8}, undefined])
  // Side paddings of 16, 24 and 12, less the 12 of the bubble, give 4, 12 and 0.
  expect(['card', 'card l', 'card subtitle'].map(getPaddingXForCardSize)).toEqual([4, 12, 0])
  expect(
    ['max-lines-3', 'max-lines-3 truncate', 'bodyM'].map(text => getLineLimit({'data-text': text})),
  ).toEqual([3, 1, undefined])
})
