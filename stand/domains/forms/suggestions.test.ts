/*
 * Checks that unfinished or everyday wording, with nothing chosen yet, puts the expected specialty
 * first among the suggestions.
 */
import {suggest} from './suggestions'

test.each([
  ['сантех', 'Сантехник'],
  ['ремонт комп', 'Компьютерный мастер'],
  ['починка холодильников', 'Ремонт бытовой техники'],
  ['ремонт труб', 'Сантехник'],
  ['ремонт сантехники', 'Сантехник'],
  ['репетитор англ', 'Репетитор по английскому языку'],
])('"%s" is on its way to "%s"', (term, specialty) => {
  expect(suggest({code: 'special_tags', term, selectedIds: []})[0]?.label).toBe(specialty)
})
