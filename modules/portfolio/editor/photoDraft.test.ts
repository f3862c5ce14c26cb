/*
 * Checks how a photo's ticked albums are merged with the stored ones, and which edits count as
 * unsaved. The photo under test mostly has the id 7, the one that `albumsOf` puts into albums
 * marked with a plus.
 */
import {fakeAlbum, fakePhoto} from '../testing/fakePortfolio'
import {albumsWithDrafts, enrichPhotosWithAlbums, followStoredAlbums, hasUnsavedChanges} from './photoDraft'

/** "A+ B" is the album A, which holds the photo 7, and the album B, which doesn't. */
const albumsOf = (names: string) =>
  names.split(' ').map(name => fakeAlbum({id: name[0], pfileIds: name.endsWith('+') ? [7, 1] : [1]}))

test('a photo gets each of its albums once', () => {
  // C is both on the photo and in the stored albums, yet comes out once, and the photo's own
  // entries stay first.
  const [photo] = enrichPhotosWithAlbums([fakePhoto({id: 7, albumIds: ['C']})], albumsOf('A+ B C+'))
  expect(photo?.albumIds).toEqual(['C', 'A'])
})

test.each([
  ['a new album that holds it is added', 'A+', 'A+ B+', ['A'], ['A', 'B']],
  ['an album that it was taken out of goes', 'A+ B+', 'A B+', ['A', 'B'], ['B']],
  ['a ticked album that was deleted goes', 'A B', 'B', ['A'], []],
  ['unsaved ticks stay as they are', 'A+ B', 'A+ B', ['B'], ['B']],
])('after a reload under an edited photo, %s', (_, before, after, albumIds, expected) => {
  const photo = followStoredAlbums(fakePhoto({id: 7, albumIds}), albumsOf(before), albumsOf(after))
  expect(photo.albumIds).toEqual(expected)
})

test('the albums count the photos where the editor has put them', () => {
  // Both photos are ticked for B only, so A loses 7. The photo 1 isn't being edited and stays in
  // both albums.
  const photos = [7, -1].map(id => fakePhoto({id, albumIds: ['B']}))
  expect(albumsWithDrafts(albumsOf('A+ B'), photos).map(({pfileIds}) => pfileIds)).toEqual([[1], [1, 7, -1]])
})

const [tiles, paint] = [
  {id: 1, name: 'плитка'},
  {id: 2, name: 'покраска'},
]

test.each([
  [{title: 'Ванная'}, true],
  [{albumIds: ['A']}, true],
  [{pservices: [paint, tiles]}, true],
  [{albumIds: ['B', 'A']}, false],
  [{id: 99}, false],
])('%j is an unsaved change: %s', (change, expected) => {
  const baseline = fakePhoto({albumIds: ['A', 'B'], pservices: [tiles, paint]})
  // The order of services counts as a change and the order of albums doesn't. The id isn't
  // compared at all.
  expect(hasUnsavedChanges({...baseline, ...change}, baseline)).toBe(expected)
})
