/*
 * Pins down the pressed shade, the HSB round trip, the blend over a background and the reading of
 * hex digits by exact results, so a change of rounding fails here.
 */
import {applyOpacity} from './applyOpacity'
import {getPressedColor} from './getPressedColor'
import {hsbToRgb, rgbToHsb} from './hsb'
import {hexColorToRGB} from './rgb'

/**
 * The getter below reads the flag at each access, so one test can switch the platform between two
 * calls. Jest lets a mock factory use an outer variable only if its name begins with `mock`.
 */
const mockFlags = {IS_ANDROID: true}
jest.mock('@vandro/utils-rn', () => ({
  get IS_ANDROID() {
    return mockFlags.IS_ANDROID
  },
}))

test.each([
  ['#617EF8', '#5167c5', '#5a73dc'],
  ['#FFF', '#cccccc', '#e3e3e3'],
  ['#F4F5FB', '#c6c7c8', '#dddddf'],
  ['#181818', '#000000', '#000000'],
  ['#00000000', '#00000000', '#00000000'],
  ['white', 'white', 'white'],
])('%s is pressed to %s on Android and to %s on iOS', (color, android, ios) => {
  mockFlags.IS_ANDROID = true
  expect(getPressedColor(color)).toBe(android)
  mockFlags.IS_ANDROID = false
  expect(getPressedColor(color)).toBe(ios)
})

test('a colour of any hue comes back from HSB as it was', () => {
  const levels = [0, 37, 128, 255]
  const colors = levels.flatMap(r => levels.flatMap(g => levels.map(b => ({r, g, b}))))
  expect(colors.map(color => hsbToRgb(rgbToHsb(color)))).toEqual(colors)
})

// Channels are cut and not rounded: 24 at half strength over white gives 139.5, which becomes 139,
// or 8b.
test.each([
  ['#181818', 0.5, undefined, '#8b8b8b'],
  ['#FA2A48', 0.1, undefined, '#fee9ec'],
  ['#00f', 0.5, '#000', '#00007f'],
  ['rgba(0, 0, 0, 0.2)', 0.5, undefined, null],
  ['#000', 0.5, '#ffffff00', null],
])('%s at %d over %s is %s', (color, opacity, background, blended) => {
  expect(applyOpacity(color, opacity, background)).toBe(blended)
})

test('three digits are doubled, and the hash is needed', () => {
  expect([hexColorToRGB('#abc'), hexColorToRGB('abc')]).toEqual([[170, 187, 204], null])
})
