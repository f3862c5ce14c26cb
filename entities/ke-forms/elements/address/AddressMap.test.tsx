/*
 * Plays a race on a mounted address map: the phone's position is asked for, an address is chosen
 * from the suggestions, and only then does the position arrive. The step's fields must still hold
 * the chosen address.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {GeoService} from '~/entities/geo'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ElementList} from '../../body/formContext'
import {KeFormProvider} from '../../body/KeFormProvider'
import type {FormController} from '../../controller/useForms'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {createStepState} from '../../state/createStepState'
import {getValueText} from '../../values/nodes'

test("the phone's position changes nothing when an address was chosen before it came", async () => {
  jest.useFakeTimers()
  const chosen = {country: 'Россия', location: 'Москва', address: 'Тверская улица, 7', lat: 56, lon: 37}
  jest.spyOn(GeoService, 'fetchGeoPointByAddress').mockResolvedValue(chosen)
  // Both lookups give the same address, so the text alone could not betray a late position. The
  // latitude can: 56 is the chosen point, 57 the phone's.
  jest.spyOn(GeoService, 'fetchGeoPointByCoords').mockResolvedValue(chosen)
  jest.spyOn(GeoService, 'getSuggestions').mockResolvedValue([{value: 'Тверская', displayName: 'Москва'}])
  const getCurrentGeoLocation = jest.fn()
  const step = createStepState()
  const form = {
    step,
    additionalCallbacks: {getCurrentGeoLocation, checkGeoPermission: async () => 'granted'},
  } as unknown as FormController
  // Without values the map has no starting point, so it asks for the position by itself; nothing
  // here presses the button.
  const inputs = ['home-latitude', 'home-longitude'].map(id => ({id, type: 'HiddenInput'}))
  const elements = [{id: 'home', type: 'AddressMap', elements: inputs}] as KEFormBaseElement[]
  const wait = () => act(() => jest.advanceTimersByTimeAsync(2000))

  renderInKit(
    <KeFormProvider formsHookResponse={form}>
      <ElementList elements={elements} />
    </KeFormProvider>,
  )
  await wait()
  fireEvent.click(screen.getByTestId('keform_suggest_opener'))
  await wait()
  fireEvent.change(screen.getByRole('textbox'), {target: {value: 'тверская'}})
  await wait()
  fireEvent.click(screen.getByText('Тверская, Москва'))
  await wait()
  // Answers the first request through its success callback, which the mock had only recorded.
  act(() => getCurrentGeoLocation.mock.calls[0][0]({coords: {latitude: 57, longitude: 38}}))
  await wait()
  expect(['home', 'home-latitude'].map(id => getValueText(step.fields.getNode(id)))).toEqual([
    'Россия, Москва, Тверская улица, 7',
    '56',
  ])
})
