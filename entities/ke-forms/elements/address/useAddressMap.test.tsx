import {act, renderHook} from '@testing-library/react'
import {createManageablePromise} from '@vandro/utils'
import {type GeocodedPoint, GeoService} from '~/entities/geo'
import {alert} from '~/platform/alert'
import {reportFailure} from '../../failures'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {createStepState} from '../../state/createStepState'
import {PlaceContext} from '../../state/stepContext'
import {getValueText} from '../../values/nodes'
import {useAddressMap} from './useAddressMap'

jest.mock('../../failures')

const place = (address: string, lat: number): GeocodedPoint => ({
  country: 'Россия',
  location: 'Москва',
  address,
  lat,
  lon: 37,
})
const HOME = place('Ленина, 1', 55)
const TVERSKAYA = place('Тверская улица, 7', 56)
const LOST = new Error('Network request failed')

const findAddress = jest.spyOn(GeoService, 'fetchGeoPointByCoords')
const findPlace = jest.spyOn(GeoService, 'fetchGeoPointByAddress').mockResolvedValue(TVERSKAYA)
const ask = jest.spyOn(alert, 'show').mockReturnValue(undefined as never)

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})

function openMap() {
  const step = createStepState()
  const element = {
    id: 'home',
    type: 'AddressMap',
    value: {id: 'home', type: 'STRING', value: {s: 'Россия, Москва, Ленина, 1'}},
  } as KEFormBaseElement
  const {result, rerender} = renderHook(({isSearchOpen}) => useAddressMap(element, HOME, isSearchOpen), {
    initialProps: {isSearchOpen: false},
    wrapper: ({children}) => (
      <PlaceContext value={{step, fields: step.fields, namePrefix: '', scope: '', modalIds: []}}>
        {children}
      </PlaceContext>
    ),
  })
  return {
    map: result,
    openSearch: (isSearchOpen: boolean) => rerender({isSearchOpen}),
    canBeSent: () => act(async () => step.canBeSent()),
    sent: () => getValueText(step.fields.getNode('home')),
  }
}

const settle = () => act(() => jest.advanceTimersByTimeAsync(5000))

test('the address of a place that was left is never sent with the new position', async () => {
  findAddress.mockRejectedValue(LOST)
  const {map, canBeSent, sent} = openMap()
  await settle()
  expect(await canBeSent()).toBe(true)

  // The list's own answer names the place.
  await act(async () => map.current.setCoordsByAddress('Москва, Тверская'))
  await settle()
  expect(map.current).toMatchObject({coords: {lat: 56}, inputValue: 'Тверская улица, 7'})
  expect(sent()).toBe('Россия, Москва, Тверская улица, 7')
  expect(await canBeSent()).toBe(true)

  async function moveTo(lat: number) {
    act(() => map.current.setCoords({lat, lon: 37}))
    await settle()
    expect(await canBeSent()).toBe(true)
  }
  await moveTo(57)
  expect([sent(), map.current.inputValue]).toEqual(['', ''])

  findAddress.mockResolvedValue(place('Мира, 3', 58))
  await moveTo(58)
  expect(sent()).toBe('Россия, Москва, Мира, 3')

  findAddress.mockResolvedValue({...place('59.00000, 37.00000', 59), country: ''})
  await moveTo(59)
  expect([sent(), map.current.inputValue]).toEqual(['', ''])
  expect(ask).not.toHaveBeenCalled()
})

test('whoever chooses an address whose place gets lost is told, and stays where the map was', async () => {
  findAddress.mockResolvedValue(HOME)
  findPlace.mockRejectedValueOnce(LOST)
  const {map, canBeSent} = openMap()
  await act(async () => map.current.setCoordsByAddress('Москва, Тверская'))

  expect(reportFailure).toHaveBeenCalledTimes(1)
  expect(map.current.coords).toMatchObject({lat: HOME.lat})
  expect(await canBeSent()).toBe(false)
})

test('what is being typed stays when the address of the pin or of the phone comes late', async () => {
  const late = createManageablePromise<GeocodedPoint>()
  findAddress.mockReturnValueOnce(late.promise).mockResolvedValue(place('Мира, 3', 57))
  const {map, openSearch, canBeSent, sent} = openMap()
  openSearch(true)
  act(() => map.current.type('тверск'))
  await act(async () => late.res(HOME))
  expect(map.current.inputValue).toBe('тверск')

  act(() => map.current.setCoords({lat: 57, lon: 37}))
  await settle()
  expect(map.current.inputValue).toBe('тверск')
  openSearch(false)
  expect(await canBeSent()).toBe(false)
  act(() => map.current.type(''))
  expect(await canBeSent()).toBe(true)

  act(() => map.current.setCoords({lat: 57.1, lon: 37}))
  await settle()
  expect(map.current.inputValue).toBe('Мира, 3')
  expect(await canBeSent()).toBe(true)
  expect(sent()).toBe('Россия, Москва, Мира, 3')
})
