/*
 * Pins the colour groups of letters and the place of the cut-out to worked results.
 */
import {light} from '../../tokens/colors'
import {getMaskDimensions} from './avatarSizes'
import {getAvatarBackgroundColorByPlaceholderLetter} from './letterColor'

// "Zoe" is yellow for its "e": a match anywhere in the string counts, while a lone "z" is purple.
test.each([
  [['б', 'Е', 'A', 'Zoe'], light.accentYellow],
  [['Й', 'ж', 'k'], light.accentGreen],
  [['М', 'с', 'P'], light.accentRed],
  [['т', 'Ч', 'u'], light.accentBlue],
  [['Ё', 'Я', 'ш', 'z', '7'], light.accentPurple],
  [['', undefined], undefined],
])('the colour of %j', (letters, color) => {
  expect(letters.map(getAvatarBackgroundColorByPlaceholderLetter)).toEqual(letters.map(() => color))
})

// "xs" has offset -1: x is 30 - 12 + 1 = 19, and y is -1, just above the picture.
test.each([
  ['m', false, true, [47, 67]],
  ['xs', false, false, [19, -1]],
  ['xl', true, true, [92, 92]],
  ['l', true, false, [68, 8]],
] as const)('the cut-out of %s (circled: %s, online: %s)', (size, circled, online, place) => {
  const {indicatorX, indicatorY} = getMaskDimensions(size, circled, online)
  expect([indicatorX, indicatorY]).toEqual(place)
})
