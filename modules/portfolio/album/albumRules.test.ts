/*
 * Pins down the name check, the order of photos and services, and the wording for removed photos.
 * The rows of the name table share two stored albums: '4' is the one being renamed, '5' has the
 * competing name, and a null id stands for a new album.
 */
import {fakeAlbum, fakePhoto} from '../testing/fakePortfolio'
import {checkAlbumName, photosByIds, removedPhotosText, specialtiesOf} from './albumRules'

const albums = [fakeAlbum({id: '4', name: 'Кухни'}), fakeAlbum({id: '5', name: 'Балконы'})]
/**
 * Matches a part of the text, so the words around it may change.
 */
const refused = (words: string) => ({status: 'refused', text: expect.stringContaining(words)})

test.each([
  ['an empty name', '', '4', refused('Укажите название')],
  ['a name of spaces', '  ', null, refused('Укажите название')],
  ["another album's name in other letters", ' БАЛКОНЫ ', '4', refused('уже существует')],
  ["an existing album's name for a new one", 'Кухни', null, refused('уже существует')],
  ['its own name', 'Кухни', '4', {status: 'unchanged'}],
  ['its own name in other letters', 'КУХНИ', '4', {status: 'new'}],
  ['127 characters', 'я'.repeat(127), '4', {status: 'new'}],
  ['128 characters', 'я'.repeat(128), '4', refused('Слишком длинное')],
])('saving %s', (_, name, albumId, expected) => {
  expect(checkAlbumName(name, albumId, albums)).toEqual(expected)
})

test("photos and their services come in the album's order, without missing photos and repeats", () => {
  const [tiles, paint] = [
    {id: 1, name: 'плитка'},
    {id: 2, name: 'покраска'},
  ]
  const stored = [
    fakePhoto({id: 5, pservices: [tiles, paint]}),
    fakePhoto({id: 6}),
    fakePhoto({id: 8, pservices: [paint]}),
  ]
  // 404 has no stored photo and drops out. Photo 8 comes first, so its 'покраска' leads, and photo
  // 5 adds only 'плитка'.
  const photos = photosByIds([8, 404, 6, 5], stored)
  expect(photos.map(({id}) => id)).toEqual([8, 6, 5])
  expect(specialtiesOf(photos)).toEqual(['покраска', 'плитка'])
})

// 21 takes the singular verb, 11 does not, though both end in 1.
test.each([
  [21, 'удалено'],
  [11, 'удалены'],
  [3, 'удалены'],
])('%i removed photos are "%s"', (count, word) => {
  expect(removedPhotosText(count)).toBe(`${count} фото ${word} из альбома`)
})
