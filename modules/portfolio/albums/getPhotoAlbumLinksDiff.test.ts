/*
 * Checks the link changes worked out for photo 7, which albums A and C hold, with links expected
 * before unlinks.
 */
import {fakeAlbum, fakePhoto} from '../testing/fakePortfolio'
import {getPhotoAlbumLinksDiff} from './getPhotoAlbumLinksDiff'

const albums = [
  fakeAlbum({id: 'A', pfileIds: [7]}),
  fakeAlbum({id: 'B'}),
  fakeAlbum({id: 'C', pfileIds: [1, 7]}),
]
const link = (albumId: string) => ({albumId, pfileIdsToLink: [7], pfileIdsToUnlink: []})
const unlink = (albumId: string) => ({albumId, pfileIdsToLink: [], pfileIdsToUnlink: [7]})

// With B and C wanted, C yields no change; a missing list counts as an empty one.
test.each([
  [
    ['B', 'C'],
    [link('B'), unlink('A')],
  ],
  [['C', 'A'], []],
  [undefined, [unlink('A'), unlink('C')]],
])('a photo of the albums A and C that is wanted in %j', (albumIds, expected) => {
  expect(getPhotoAlbumLinksDiff({albums, photo: fakePhoto({id: 7, albumIds})})).toEqual(expected)
})
