import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {createOrders} from '~/stand/domains/board/createOrders'
import type {Walk} from '../createWalk'
import type {DrawnView} from '../startPhone'

/** That of the area which the marketplace names for the city. */
const CITY_ZOOM = 10.12
const AREA = [
  [55.7, 37.5],
  [55.8, 37.7],
]
const LABEL = /₽/
const COUNT = /^\d+$/
const PRESSES = 3

const isNear = (a: number, b: number) => Math.abs(a - b) < 0.02

/** The orders on the system's map, which moves by itself and draws markers in its own way. */
export async function go({stand, phone, device, fault, ...walk}: Walk) {
  const {byId, goTo, rest, signIn, tap, textOf, until, views} = walk
  const {maps} = device
  const {hidePlacemarkByOrderId} = phone.module('exports.hidePlacemarkByOrderId = ')

  const idsIn = ({props, children}: DrawnView): string[] => [props?.testID ?? '', ...children.flatMap(idsIn)]
  const listed = () => {
    const list = views().find(({props}) => props?.testID === 'orders_list_on_map_view')
    return (list ? idsIn(list) : []).flatMap(id => /^order_snippet_view_(.*)/.exec(id)?.[1] ?? [])
  }
  const refuse = (id?: string) =>
    id ? device.soon(() => hidePlacemarkByOrderId(id)) : fault('lists no order to refuse')

  /** What the map shows once it stands still: just what the app has put on it. */
  async function look() {
    const state = () => JSON.stringify([maps.look(), listed(), stand.journal.entries.length])
    let last = ''
    for (let stillTurns = 0; stillTurns < 2; stillTurns++) {
      if (state() !== last) stillTurns = 0
      last = state()
      phone.sleep(500)
      await rest()
    }
    const shown = maps.look()
    const texts = [shown.pins.map(({text}) => text), views().filter(isMarker).map(textOf)]
    const [drawn, put] = texts.map(list => list.sort().join(', '))
    if (drawn !== put) fault(`the map shows ${drawn} in place of ${put}`)
    return shown
  }

  /** Its orders stay in the sheet, until the specialist moves the map. */
  async function press(kind: RegExp) {
    const before = maps.look()
    const pin = before.pins.find(({text}) => kind.test(text))
    if (!pin) throw new Error(`No marker says ${kind}`)
    maps.press(pin.text)
    const {pins} = await look()
    if (pins.find(({zIndex}) => zIndex === 2)?.text !== pin.text)
      fault('what is pressed lies below the others')
    return pin
  }

  await signIn()
  phone.at('the opened map')
  goTo(NAVIGATION.OrdersMap)
  await until('pins', () => maps.look()?.pins.length)
  const {zoom, theme} = await look()
  if (!isNear(zoom, CITY_ZOOM)) fault(`it opens at the zoom ${zoom}`)
  if (theme !== 'light') fault(`its theme is ${theme}`)

  phone.at('the zoom of a map that still glides')
  maps.drag({lat: 55.7})
  await tap(byId('orders_map_zoom_in_button'))
  await look()
  await tap(byId('orders_map_zoom_in_button'))
  const nearer = (await look()).zoom
  if (!isNear(nearer, zoom + 2)) fault(`two presses lead from ${zoom} to ${nearer}`)

  let pressed = 0
  for (const {location} of stand.use(createOrders).all()) {
    phone.at(`the pins around ${location.lat}, ${location.lon}`)
    maps.drag({lat: location.lat, lon: location.lon, span: 0.1})
    const {pins} = await look()
    if (!pins.some(({text}) => LABEL.test(text))) continue
    const {foot} = await press(LABEL)
    if (!isNear(foot.y, 0.9)) fault(`the dot of a labelled pin lies at ${JSON.stringify(foot)}`)
    if (listed().length !== 1) fault(`a pressed pin lists ${listed().length} orders`)
    pressed += 1
    if (pressed === PRESSES) break
  }

  phone.at('an order refused on its card')
  const [id] = listed()
  maps.cover()
  refuse(id)
  await rest()
  maps.uncover()
  await look()
  if (String(listed()) !== id) fault(`after the return ${listed().length} orders are listed`)

  phone.at('an order refused in its cluster')
  maps.drag({span: 0.5})
  await look()
  await press(COUNT)
  refuse(listed()[0])
  await look()

  phone.at('the area of a link, where the map opens at once')
  goTo(NAVIGATION.TabNavigator)
  await until('the board', () => !maps.look())
  goTo(NAVIGATION.OrdersMap, {coordinates: JSON.stringify(AREA)})
  await until('pins', () => maps.look()?.pins.length)
}

const isMarker = ({name}: DrawnView) => name === 'RNMapsMarker'
