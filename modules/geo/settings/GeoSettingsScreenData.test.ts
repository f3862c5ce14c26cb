/*
 * Checks when the general notice appears, one block per record. It is expected unless the block is
 * switched on or, having no switch, holds items; the own address is passed over even when filled.
 */
import {
  type GeoBlock,
  isShownGeneralNotification,
  PrepGeoSettingsCode,
  PrepGeoSettingsType,
} from './GeoSettingsScreenData'

const {PREP_ADDRESS, AT_HOME, DIST} = PrepGeoSettingsCode
const filled = {details: {items: [{id: 1, title: 'Арбат'}]}}

test.each<[string, Pick<GeoBlock, 'code'> & Partial<GeoBlock>, boolean]>([
  ['the own address alone', {code: PREP_ADDRESS, ...filled}, true],
  ['an empty block', {code: AT_HOME}, true],
  ['a filled block that is off', {code: AT_HOME, isEnabled: false, ...filled}, true],
  ['a filled block', {code: AT_HOME, ...filled}, false],
  ['a switch that is on', {code: DIST, isEnabled: true}, false],
])('the general notice with %s', (_name, block, isShown) => {
  // The row is spread last, so its fields win over the default title and type, which the result
  // doesn't depend on.
  expect(
    isShownGeneralNotification({details: [{title: '', type: PrepGeoSettingsType.EXACT, ...block}]}),
  ).toBe(isShown)
})
