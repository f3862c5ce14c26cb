/*
 * Checks the pure rules of the departure editor. Choices are replayed from short step strings,
 * starting at `NO_EDITS`, and compared with the resulting chips, the list to send and the flags.
 * Further tests cover which found places are shown, and how a place's markers and name are
 * derived.
 */
import {
  choiceOf,
  type Edits,
  foundToShow,
  NO_EDITS,
  withoutAll,
  withoutPlace,
  withPlace,
} from './departureChoice'
import {getLineColorsFromGeoPlace, getNameAndSubtitleFromGeoPlace} from './GeoPlace'

/**
 * `withPlace` takes a place, so '+' wraps the id; the other two fit the call as they are, and
 * `withoutAll` ignores the extra arguments.
 */
const STEPS = {
  '+': (saved: typeof TWO_PLACES, edits: Edits, id: string) => withPlace(saved, edits, {id}),
  '-': withoutPlace,
  '!': withoutAll,
}
const TWO_PLACES = {selectedProfileGeoLeave: [{id: 'a'}, {id: 'b'}], isOnlyOwnCitySelected: false}
const OWN_CITY = {selectedProfileGeoLeave: [{id: 'c'}], isOnlyOwnCitySelected: true}

// In the first row the newest addition leads the chips, so y and x stand before a and b, while a
// save sends the kept ones first: 'abyx'. Adding x and removing it leaves no edits, so the own
// city 'c' is sent again although it has no chip.
test.each([
  {saved: TWO_PLACES, steps: '+x +y', chips: 'yxab', sent: 'abyx', canBeSaved: true},
  {saved: TWO_PLACES, steps: '+x -x', chips: 'ab', sent: 'ab', canBeSaved: false},
  {saved: TWO_PLACES, steps: '-a +a', chips: 'ab', sent: 'ab', canBeSaved: false},
  {saved: TWO_PLACES, steps: '+x ! +b', chips: 'b', sent: 'b', canBeSaved: true},
  {saved: OWN_CITY, steps: '+x', chips: 'x', sent: 'x', canBeSaved: true},
  {saved: OWN_CITY, steps: '!', chips: '', sent: '', canBeSaved: true, isWholeCity: false},
  {saved: OWN_CITY, steps: '! +c', chips: 'c', sent: 'c', canBeSaved: true},
  {saved: OWN_CITY, steps: '+x -x', chips: '', sent: 'c', canBeSaved: false, isWholeCity: true},
])(
  'after "$steps" the chips are "$chips" and a save sends "$sent"',
  ({saved, steps, chips, sent, ...flags}) => {
    // Destructuring splits a step into characters: '+x' gives '+' and 'x', '!' gives an empty id.
    // Ids here must therefore be one character long.
    const edits = steps
      .split(' ')
      .reduce((before, [sign, id = '']) => STEPS[sign as keyof typeof STEPS](saved, before, id), NO_EDITS)
    const choice = choiceOf(saved, edits)
    expect(choice.visibleSelectedItems.map(({id}) => id).join('')).toBe(chips)
    expect(choice.placesToSave.map(({id}) => id).join('')).toBe(sent)
    // `isWholeCity` is compared just in the rows that name it.
    expect(choice).toMatchObject(flags)
  },
)

test('added places leave the found ones before the ten are counted; one inside a chosen place is marked', () => {
  // Twelve places, so dropping 0 and 1 leaves exactly ten. Cutting to ten first would leave eight.
  // Place 5 is marked through its parent 0, and 'a' through its own id.
  const found = [...'0123456789ab'].map(id => ({id, parentIds: id === '5' ? ['city', '0'] : ['city']}))
  const shown = foundToShow(found, {...NO_EDITS, currentSelectedItems: [{id: '0'}, {id: '1'}]}, [
    'a',
    '0',
    '1',
  ])
  expect(shown.map(({id}) => id).join('')).toBe('23456789ab')
  expect(shown.filter(({isSelected}) => isSelected).map(({id}) => id)).toEqual(['5', 'a'])
})

/**
 * The empty colour in the middle must yield no marker.
 */
const lines = [{color: 'F07E24'}, {color: ''}, {color: 'EF161E', isOutlineColor: true}]

test.each([
  [{typ: 'Metro', lines}, [{fillColor: '#F07E24'}, {outlineColor: '#EF161E'}]],
  [{typ: 'METRO', lines, colors: []}, []],
  [{typ: 'DISTRICT', lines}, []],
])('the markers of %j', (place, colors) =>
  expect(getLineColorsFromGeoPlace({id: '1', ...place})).toEqual(colors),
)

test.each([
  ['DISTRICT', {name: 'район Арбат', subtitle: 'Москва'}],
  ['GITY', {name: 'Арбат', subtitle: ''}],
])('the name of a found %s', (typ, shown) => {
  const place = {id: '1', typ, name: 'Арбат', title: 'район', explaining_ancestor: 'Москва'}
  expect(getNameAndSubtitleFromGeoPlace(place)).toEqual(shown)
})
