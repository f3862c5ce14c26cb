/*
 * Checks the printed cells of a result line, with and without a reference.
 */
import {tableLine} from './table'

/**
 * Padding parts the cells by two spaces or more; the name and the label are dropped.
 */
const cells = (app: number[], reference?: number[]) =>
  tableLine('scroll', {what: 'Frames lost', unit: 'frames', app, reference}).split(/ {2,}/).slice(2)

test('median and spread stand beside the reference, as a ratio where one is possible', () => {
  expect(cells([9, 100, 20])).toEqual(['20 frames (9 to 100)'])
  expect(cells([9, 100, 20], [10, 8, 11])).toEqual(['20 frames (9 to 100)', '10 frames (8 to 11)', '× 2.00'])
  expect(cells([9, 100, 20], [0, 0, 1])).toEqual(['20 frames (9 to 100)', '0 frames (0 to 1)', '+ 20'])
})
