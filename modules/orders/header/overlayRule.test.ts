/*
 * Runs the overlay rule over short series of scroll offsets and checks whether the overlay is
 * shown after the last one.
 */
import {overlayAfterScroll} from './overlayRule'

test.each([
  ['a short way up', [960], false],
  ['up in two steps', [960, 940], true],
  ['up, and a short way down', [940, 990], true],
  ['up, and down again', [940, 1000], false],
  ['up to just below the top', [251], true],
  ['up into the top', [600, 250], false],
  ['up to the top in one jump, and down again', [0, 300], false],
  ['back and forth without getting anywhere', [960, 1000, 960], false],
])('from 1000 %s', (_way, offsets, isShown) => {
  // Going to 960 gives -40, within the threshold of 50, so nothing changes; going on to 940 adds
  // up to -60 and shows the overlay.
  const start = {isShown: false, offset: 1000, moved: 0}
  expect(offsets.reduce(overlayAfterScroll, start).isShown).toBe(isShown)
})
