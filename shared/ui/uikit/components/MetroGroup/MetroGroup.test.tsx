/*
 * Takes line colours through the group's helper and on into the drawn markers.
 */
import {renderInKit} from '../../testing/renderInKit'
import {MetroGroup} from './MetroGroup'

test('the outline colour wins, and a line without colours leaves the next marker its cut-out', () => {
  const lines = [
    {fillColor: 'red', outlineColor: 'blue'},
    {fillColor: null},
    {fillColor: 'green', outlineColor: ''},
  ]
  const data = MetroGroup.getMetroItemDataByColor(lines)
  expect(data).toEqual([{color: 'blue', type: 'outline'}, {}, {color: 'green', type: 'fill'}])

  const {container} = renderInKit(<MetroGroup data={data} size="m" />)
  // The colourless marker draws no svg. The last one is cut because of its place: 12 * 9 / 10 =
  // 10.8.
  expect([...container.querySelectorAll('svg')].map(svg => svg.getAttribute('width'))).toEqual(['12', '10.8'])
})
