/*
 * Checks which address a photo gets and what box it takes in its tile, including photos with a
 * zero side.
 */
import {createCroppedThumbnailByPhoto, createPhotoSource} from './previews'

const photo = (width: number, height: number) => ({host: 'cdn.test', original: '/a/7', width, height})

test.each([
  ['lying', photo(400, 300), false, '//cdn.test/a/7-w620.jpg'],
  ['square', photo(300, 300), false, '//cdn.test/a/7-h620.jpg'],
  ['upright, small', photo(300, 400), true, '//cdn.test/a/7-h32.jpg'],
  ['without a size', photo(0, 400), false, ''],
])('the address of a photo: %s', (_name, image, isSmall, address) => {
  // The scheme is cut off, so the test holds for http and https alike.
  expect(createPhotoSource(image, isSmall).uri.replace(/^https?:/, '')).toBe(address)
})

// In the third case the photo would be 200 wide at full height. The tile shows exactly half, and
// the limit is strict, so nothing shrinks.
test.each([
  ['a panorama shows half of its width', photo(400, 100), [100, 150], [100, 50]],
  ['a tall photo shows half of its height', photo(100, 400), [300, 150], [75, 150]],
  ['a photo that loses just half fills the tile', photo(200, 150), [100, 150], [100, 150]],
  ['a photo without a size has no box', photo(400, 0), [100, 150], [0, 0]],
] as const)('%s', (_name, image, [width, height], [croppedWidth, croppedHeight]) => {
  expect(createCroppedThumbnailByPhoto(image, {width, height})).toEqual({croppedWidth, croppedHeight})
})
