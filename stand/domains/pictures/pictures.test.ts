/*
 * Checks that each icon name has a drawing and that photos come out in both orientations. Icons
 * are just looked up, while photos are really rendered, since their height follows from the SVG.
 */
import {renderAsync} from '@resvg/resvg-js'
import names from '../../../shared/ui/uikit/icons/iconNames.json'
import {iconGallery} from './icons/iconGallery'
import {photoGallery} from './photoGallery'
import {PHOTO_SUBJECTS, photoName} from './photos'

it('has a drawing for every icon in both sizes', () => {
  // Collects the failing file names, so a failure lists them.
  const missing = names
    .flatMap(name => [`16/${name}.png`, `24/${name}.png`])
    .filter(file => !iconGallery(file))
  expect(missing).toEqual([])
})

it.each(['24/nothing.png', '24/Plus.png', '32/plus.png', '24/plus.jpg', '../24/plus.png'])(
  'has no icon %s',
  file => expect(iconGallery(file)).toBeNull(),
)

it.each(PHOTO_SUBJECTS)('takes lying and upright photos: %s', async subject => {
  const size = async (variant: number) => {
    const sketch = photoGallery(`${photoName(subject, variant).replace('/photos/', '')}-w32.jpg`)
    const {width, height} = await renderAsync(sketch?.svg ?? '', {fitTo: sketch?.fitTo})
    return {width, height}
  }
  // 1600 by 1200 at width 32 gives 24; upright, 32 * 1600 / 1200 = 42.7 rounds to 43.
  expect(await size(1)).toEqual({width: 32, height: 24})
  expect(await size(3)).toEqual({width: 32, height: 43})
})
