/*
 * Checks the measures and colours worked out for a card, and the filling of placeholders in a
 * title.
 */
import type {StoryCard} from '~/platform/stories/contract'
import {cardLookOf, fillPlaceholders} from './cardLook'

const STORY = {
  id: '1',
  title: '',
  titleColor: '#ffffff',
  backgroundColor: 'red',
  aspectRatio: 0.5,
  opened: false,
}
const mask = {color: ''}
const CARD: StoryCard = {
  height: 100,
  gap: 8,
  variant: 'quad',
  border: {color: 'blue', width: 2, gap: 3},
  boxShadow: null,
  mask,
  opened: {border: {color: ''}, boxShadow: null, opacity: 0.5, mask},
  title: {font: 'normal', padding: 0},
}
const greenTitle = {title: {...CARD.title, color: 'green'}}

// In the first row the width is 100 * 0.5 = 50, and the border takes 2 * (3 + 2) = 10 from both
// sides of the cover: 40 by 90. The opened border has no gap or width, so the cover fills the box.
// The rows name just the fields they are about, which toMatchObject allows.
test.each([
  [
    {},
    {},
    {opacity: 1, box: {width: 50, borderRadius: 23}, cover: {width: 40, height: 90}, titleColor: '#ffffff'},
  ],
  [{opened: true}, {}, {opacity: 0.5, box: {borderRadius: 20}, cover: {width: 50, height: 100}}],
  [{}, {variant: 'circle', aspectRatio: 1} as const, {cover: {width: 90, borderRadius: 100}}],
  [{}, greenTitle, {titleColor: 'green'}],
  [{titleColor: '#000000'}, greenTitle, {titleColor: '#000000'}],
])('a story %j on a card %j', (story, card, look) => {
  expect(cardLookOf({...STORY, ...story}, {...CARD, ...card})).toMatchObject(look)
})

test('only the first place of a known key is filled, with the value as it stands', () => {
  // Given as a plain string, the sum would come out as "5$ %sum%", since replace reads "$$" and
  // "$&" as patterns.
  expect(fillPlaceholders('%name%, %name%: %sum% %other%', {name: 'Аня', sum: '5$$ $&'})).toBe(
    'Аня, %name%: 5$$ $& %other%',
  )
})
