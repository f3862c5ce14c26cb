/*
 * Checks the warning's wording for none, one and several emptied albums, always deleting photos 1
 * and 2.
 */
import {fakeAlbum} from '../testing/fakePortfolio'
import {getEmptiedAlbumsWarning} from './getEmptiedAlbumsWarning'

/**
 * The album's name here has to match the one `fakeAlbum` gives by default.
 */
const ONE = 'В альбоме «Кухни» не останется фото и он тоже будет удален'

// The case of 21 guards the plural: it takes the singular «альбоме».
test.each([
  ['an album that keeps a photo', [[1, 3]], undefined],
  ['an album that loses all', [[1, 2], [3]], ONE],
  ['an album that was empty', [[]], ONE],
  ['two albums', [[1], [2]], 'В 2 альбомах не останется фото и они тоже будут удалены'],
  ['21 albums', Array(21).fill([1]), 'В 21 альбоме не останется фото и они тоже будут удалены'],
])('deleting photos 1 and 2: %s', (_, contents: number[][], warning) => {
  const albums = contents.map(pfileIds => fakeAlbum({pfileIds}))
  expect(getEmptiedAlbumsWarning(albums, [1, 2])).toBe(warning)
})
