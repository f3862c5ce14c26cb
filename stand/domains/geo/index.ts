/*
 * Answers the app's requests about where a specialist works: the settings screen, saving and
 * deleting addresses, choosing areas, and the search for places and addresses. The records of
 * createWorkplaces hold the lasting choices, and the handlers read them by account id and change
 * them in place. A new address passes through transferFor, which compares its region with the
 * stored one, both when the app asks beforehand and when it saves. Recent searches are kept apart,
 * in a map of their own.
 */
import type {HintPlaces} from '~/entities/geo/GeocodedPoint'
import {type AddressToSave, PrepGeoSettingsCode} from '~/modules/geo/settings/GeoSettingsScreenData'
import type {Account, CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {createMe} from '../profile/createMe'
import {addressAt, FAVOURITE_ADDRESSES, findAddress, suggestAddresses} from './addresses'
import {createWorkplaces} from './createWorkplaces'
import {geoForEditor, searchPlaces, similarPlaces} from './departureAreas'
import {cityAt, cityNamedBy, PLACES} from './places'
import {MOST_RECEPTION_ADDRESSES, settingsScreen} from './settingsScreen'

const MOST_REMEMBERED = 5
const ADDRESS_SUGGESTIONS_PATH = '/map/addresses.json'

export const domain: CreateDomain = world => {
  const histories = new Map<string, HintPlaces['history']>()
  const workplaces = world.use(createWorkplaces)

  world.use(createMe).addProfileFields({
    prepGeoCityCode: (_arguments, {account}) => workplaces.of(account.id).city,
    geoCity: (_arguments, {account}) => ({_id: workplaces.of(account.id).city}),
    geoForGeoEditor: (_arguments, {account}) => geoForEditor(workplaces.of(account.id)),
  })

  /** Only the own address can take a specialist to another region. */
  function transferFor(address: AddressToSave, account: Account) {
    // No result means that the region stays the same. Otherwise the presence of submitButtonText
    // tells whether the move can be confirmed, and savePrepAddress relies on that.
    const city = cityAt(address)
    if (city === workplaces.of(account.id).city) return
    const title = `Этот адрес в другом регионе: ${cityNamedBy(city).name}`
    return address.code === PrepGeoSettingsCode.PREP_ADDRESS
      ? {
          title,
          description: 'Адреса приёма и районы выезда придётся выбрать заново.',
          submitButtonText: 'Переехать',
        }
      : {title, description: 'Чтобы принимать там клиентов, сначала измените свой адрес.'}
  }

  return {
    query: {geoPlacesSearch: searchPlaces, similarGeoplacesByIds: ({id}) => similarPlaces(id)},

    mobile: {
      getPrepGeoSettingsScreen: (_data, {account}) => settingsScreen(workplaces.of(account.id)),

      // Changes nothing. With the stored city being Moscow, a home at latitude 59.9 gives a
      // transfer to confirm, while one at 55.7 can be saved at once.
      tryToSavePrepAddress(address, {account}) {
        const transferInfo = transferFor(address, account)
        return {canBeSavedImmediately: !transferInfo, transferInfo}
      },

      savePrepAddress(address, {account}) {
        const {code, id, lat, lon, isTransfer} = address
        const transfer = transferFor(address, account)
        // Going on takes both the confirmation and a transfer that can be confirmed. A reception
        // address in another region is therefore refused even with isTransfer set.
        if (transfer && !(isTransfer && transfer.submitButtonText))
          throw new Refusal({detail: transfer.title})
        if (code === PrepGeoSettingsCode.PREP_ADDRESS) return workplaces.setHome(account.id, address)

        const {reception} = workplaces.of(account.id)
        // A known id moves that address and does not count against the limit. Any other id adds a
        // new address, which gets an id of its own.
        const saved = reception.find(other => other.id === id)
        if (saved) Object.assign(saved, {lat, lon})
        else if (reception.length < MOST_RECEPTION_ADDRESSES) reception.push(workplaces.newAddress(address))
        else throw new Refusal({detail: 'Больше адресов добавить нельзя'})
      },

      deletePrepAddress({id}, {account}) {
        const own = workplaces.of(account.id)
        // Looks among the reception addresses only, so the id of the home removes nothing.
        own.reception = own.reception.filter(address => address.id !== id)
      },

      toggleGeoSettings({code, isEnabled}, {account}) {
        if (code !== PrepGeoSettingsCode.DIST)
          throw new Refusal({detail: 'Этот формат работы не отключается'})
        workplaces.of(account.id).worksRemotely = isEnabled
      },

      savePrepVyezd({selected}, {account}) {
        // Keeps the order of the chosen ids and drops those that no place has.
        workplaces.of(account.id).departure = selected.flatMap(id => PLACES.filter(place => place.id === id))
      },

      // Nothing reads the positions back; the journal keeps them.
      setCoords: () => ({}),

      getGeoPointByCoords: addressAt,

      getGeoPointByAddress({address}) {
        const place = findAddress(address)
        if (!place) throw new Refusal({detail: 'Адрес не найден'})
        return place
      },

      getPrepHintPlaces: (_data, {account}) => ({
        favorites: FAVOURITE_ADDRESSES,
        history: histories.get(account.id) ?? [],
      }),

      savePaddrsSearchHistory({address, location}, {account}) {
        // A repeated address moves to the front instead of appearing twice. A sixth different one
        // pushes out the oldest.
        const earlier = (histories.get(account.id) ?? []).filter(place => place.address !== address)
        histories.set(account.id, [{address, location}, ...earlier].slice(0, MOST_REMEMBERED))
      },
    },

    routes: [
      {
        method: 'GET',
        path: ADDRESS_SUGGESTIONS_PATH,
        answer: ({query}) => ({body: suggestAddresses(query.get('text') ?? '')}),
      },
    ],
  }
}
