/*
 * Checks how a tap changes the choice and which rows the list then shows. Items have one-letter
 * codes, so a whole choice or screen reads as a short string. Each table row is spelled out into
 * items, run through the function, and joined back into letters to compare.
 */
import type {SuggestItem, SuggestParams} from '~/entities/suggest'
import {choiceAfterTap, getDisplayObjects} from './choice'

const cell = (code: string): SuggestItem => ({code, name: code})
const cells = (codes: string) => [...codes].map(cell)
const section = (code: string): SuggestItem => ({...cell(code), type: 'section'})
const GROUP: SuggestItem = {...cell('G'), type: 'group', items: cells('xy')}
const BOTH: SuggestItem = {...cell('M'), type: 'multiSelect', items: cells('ab')}

test.each<[string, string, SuggestItem, SuggestParams, string | undefined]>([
  ['is added at the end', 'b', cell('a'), {}, 'ba'],
  ['is refused at the limit', 'ab', cell('c'), {multiChoiceLimit: 2}, undefined],
  ['is given up at the limit', 'ab', cell('a'), {multiChoiceLimit: 2}, 'b'],
  ['stays as the last one', 'a', cell('a'), {isVoidAllowed: false}, 'a'],
  ['replaces the single one', 'a', cell('b'), {isSingleChoice: true}, 'b'],
  ['stays as the single one', 'a', cell('a'), {isSingleChoice: true}, 'a'],
  ['adds its missing children, beyond the limit', 'bc', BOTH, {multiChoiceLimit: 2}, 'bca'],
  ['takes all its children away', 'acb', BOTH, {}, 'c'],
])('a tapped item %s', (_name, chosen, tapped, rules, expected) => {
  // The optional chaining keeps a refused tap as undefined, apart from a choice that has become
  // empty.
  expect(
    choiceAfterTap(cells(chosen), tapped, rules)
      ?.map(({code}) => code)
      .join(''),
  ).toBe(expected)
})

/**
 * Both end sections can lose their rows. Once a has moved to the top, section 1 is directly
 * followed by section 2 and goes, and section 3 goes because nothing follows it.
 */
const ITEMS = [section('1'), cell('a'), section('2'), BOTH, GROUP, section('3')]
/**
 * No loaded item has the code z, so it shows in the initial state and is left out of a search,
 * while a shows in both.
 */
const EARLIER = {initialSelectedItems: cells('az')}

test.each<[string, Partial<Parameters<typeof getDisplayObjects>[0]>, string, SuggestParams, string]>([
  ['the earlier choice leads, and emptied sections go', {isInitialState: true}, 'z', EARLIER, 'a z+ 2 M G'],
  ['a search shows only what it found of that', {}, 'az', EARLIER, 'a+ 2 M G'],
  [
    'an open group and chosen children are marked',
    {openGroups: ['G']},
    'aby',
    {groupSelectedAtTop: false},
    '1 a+ 2 M+ G+ x y+ 3',
  ],
])('%s', (_name, list, chosen, params, expected) => {
  const rows = getDisplayObjects(
    {items: ITEMS, openGroups: [], isInitialState: false, ...list},
    cells(chosen),
    params,
  )
  expect(rows.map(({code, isSelected}) => code + (isSelected ? '+' : '')).join(' ')).toBe(expected)
})
