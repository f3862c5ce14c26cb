/*
 * Checks the record rules with tables of input and expected output, on sections and records from
 * the fake builders. Records pass through `toEditableRecord` before `convertToRecord`, as the
 * latter needs the section's kind of years.
 */
import {fakeRecord, fakeSection} from '../testing/fakeRecords'
import type {StoredPhoto, YearsType, YearsValue} from './OioRecord'
import {
  convertToRecord,
  getRecordDate,
  groupRecords,
  storedPictureSource,
  toEditableRecord,
} from './recordRules'

// An empty string and null both count as a missing year, and two equal years read as one.
test.each<[YearsValue | undefined, string | undefined]>([
  [{start: 2015}, 'с 2015'],
  [{start: '', end: 2020}, 'по 2020'],
  [{start: '2015', end: '2020'}, '2015 — 2020'],
  [{start: 2015, end: 2015}, '2015'],
  [{start: '', end: null}, undefined],
  [undefined, undefined],
])('the years %j read %j', (yearsValue, text) => {
  expect(getRecordDate({elements: {yearsValue}})).toBe(text)
})

// A single year drops `end` and `toggle`, an ongoing range drops `end`, and a range without a
// toggle is sent with false.
test.each<[YearsType, YearsValue, YearsValue]>([
  ['single', {start: 2015, end: 2020, toggle: false}, {start: 2015}],
  ['range', {start: 2015, end: 2020, toggle: true}, {start: 2015, toggle: true}],
  ['range', {start: 2015, end: 2020}, {start: 2015, end: 2020, toggle: false}],
])('a %s of %j is sent as %j', (type, yearsValue, sent) => {
  const record = toEditableRecord(
    fakeSection({years: {type, label: ''}}),
    fakeRecord(7, 'confirmed', {yearsValue}),
  )
  // `toEqual` ignores undefined properties, so the undefined `file` need not be listed.
  expect(convertToRecord(record)).toEqual({
    id: 7,
    elements: {inputValue: 'Запись 7', photoValue: {toggle: false, deleted: false}, yearsValue: sent},
  })
})

// The pattern for "pfile" takes either scheme, because the stored address has none of its own.
test.each<[StoredPhoto | undefined, RegExp | undefined]>([
  [{documentType: 'ppdoc', uri: 'https://cdn/1.jpg'}, /^https:\/\/cdn\/1.jpg$/],
  [{documentType: 'pfile', uri: '//cdn/1.jpg'}, /^https?:\/\/cdn\/1.jpg$/],
  [{documentType: 'pfile'}, undefined],
  [{documentType: 'checked', uri: '//cdn/1.jpg'}, undefined],
  [undefined, undefined],
])('the picture of %j is at %s', (photo, address) => {
  expect(storedPictureSource(photo)).toEqual(address && {uri: expect.stringMatching(address)})
})

// The ids are positions in the list: those in progress, 1 and 3, move ahead of 0 and 2, each pair
// in its old order.
test.each([
  [['confirmed', 'inProgress', 'postProgress', 'inProgress'], {all: [1, 3, 0, 2]}],
  [['rejected', 'rejected'], {all: [], rejected: [0, 1]}],
] as const)('the records %j are grouped as %j', (statuses, ids) => {
  const groups = groupRecords(statuses.map((status, id) => fakeRecord(id, status)))
  expect(groups.map(({code, items}) => [code, items.map(({id}) => id)])).toEqual(Object.entries(ids))
})
