/*
 * Checks which path a name, size and solidity lead to, which combinations throw, and that the
 * whole table points at pictures listed in iconNames.json.
 */
import iconNames from '../../icons/iconNames.json'
import {CDN_PNG_ICONS_PATHS, getCdnPathByParams} from './getCdnPathByParams'

it.each([
  [{iconName: 'phone'}, '/uikit/icons/16/phone.png'],
  [{iconName: 'check', size: 24, solid: true}, '/uikit/icons/24/checkSolid.png'],
  [{iconName: 'visa', size: 24}, '/uikit/icons/24/visa.png'],
  [{iconName: '', size: 32}, undefined],
])('finds %j', (params, path) => {
  // The host is cut off, so the expectations don't depend on the CDN's address.
  expect(getCdnPathByParams(params)?.replace(/^https?:\/\/[^/]+/, '')).toBe(path)
})

// A logo has no solid form, 32 is not in the table, and names are case-sensitive.
it.each([{iconName: 'visa', solid: true}, {iconName: 'phone', size: 32}, {iconName: 'Phone'}])(
  'refuses %j',
  params => expect(() => getCdnPathByParams(params)).toThrow('uikit-rn Icon used with unknown iconName'),
)

it('names only pictures that the set has', () => {
  const known = new Set(iconNames.flatMap(name => [`icons/16/${name}.png`, `icons/24/${name}.png`]))
  const paths = [...CDN_PNG_ICONS_PATHS.values()].flatMap(row => Object.values(row))
  expect(paths.filter(path => !known.has(path))).toEqual([])
})
