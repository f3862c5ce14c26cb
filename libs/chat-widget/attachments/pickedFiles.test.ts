/*
 * Checks that attached files are told apart by their address, not by name.
 */
import {parseImage, withFiles} from './pickedFiles'

const photo = (uri: string) => parseImage({uri, type: 'image/jpeg', width: 4, height: 3})

test('photos of one name from different folders are all kept, and the same one is kept once', () => {
  const first = withFiles([], [photo('/kitchen/1.jpg'), photo('/bath/1.jpg')])
  // `/bath/1.jpg` meets itself at `2-1.jpg` and stays there, so `/hall/1.jpg` moves on to
  // `3-1.jpg`.
  const files = withFiles(first, [photo('/bath/1.jpg'), photo('/hall/1.jpg')])
  expect(files.map(({key, name, uri}) => [key, name, uri])).toEqual([
    ['1.jpg', '1.jpg', '/kitchen/1.jpg'],
    ['2-1.jpg', '1.jpg', '/bath/1.jpg'],
    ['3-1.jpg', '1.jpg', '/hall/1.jpg'],
  ])
})
