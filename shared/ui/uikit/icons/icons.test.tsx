/*
 * Checks the icons as their users import them: which names the index exports, which picture an
 * icon asks for, and whose style wins. The expected names come from `iconNames.json` through
 * `sizedIconName`, so a name added to the JSON also needs its export in both sizes.
 */
import {render} from '@testing-library/react'
import {StyleSheet} from 'react-native'
import * as icons from '.'
import iconNames from './iconNames.json'
import {sizedIconName} from './sizedIconName'

const {Icon, Icon16MasterCard, Icon24Plus, Icon24Star01Solid, Icon24XClose} = icons

it('offers the generic icon and both sizes of every name, in order, and nothing else', () => {
  const sized = [16, 24].flatMap(size => iconNames.map(name => sizedIconName(size, name)))
  // Only the expected side is sorted, so the order of the exports counts too. The exported type
  // `SizedIcon` leaves no key.
  expect(Object.keys(icons)).toEqual(['Icon', ...sized].sort())
})

it.each([
  [<Icon16MasterCard key="" />, '/uikit/icons/16/masterCard.png'],
  [<Icon24Star01Solid key="" />, '/uikit/icons/24/star01Solid.png'],
  [<Icon24XClose key="" />, '/uikit/icons/24/xClose.png'],
  [<Icon key="" name="chevronRight" size={16} />, '/uikit/icons/16/chevronRight.png'],
])('asks for its own picture: %#', (icon, path) => {
  const {container} = render(icon)
  // Only the end of the address is compared, because the CDN's base comes before it.
  expect(container.querySelector('span')?.style.backgroundImage).toContain(path)
})

it("lets the caller's style win", () => {
  // Called as a plain function, the icon returns its element without being drawn. In the flattened
  // style a later entry wins: width 24 becomes 32, red becomes blue, and the height of 24 stays.
  const {props} = Icon24Plus({color: 'red', style: [{width: 32}, {tintColor: 'blue'}]})
  expect(StyleSheet.flatten(Object(props).style)).toEqual({width: 32, height: 24, tintColor: 'blue'})
})
