/*
 * Turns the stored workplaces of one specialist into the settings screen that the app draws: the
 * own address, reception at home, trips to clients and remote work. It only reads the record, so a
 * change shows when the screen is built again. Addresses are stored as bare points and get their
 * text here through addressAt, while areas bring their names and line colors from the list of
 * places.
 */
import {
  type GeoSettingsScreenData,
  PrepGeoSettingsCode,
  PrepGeoSettingsType,
} from '~/modules/geo/settings/GeoSettingsScreenData'
import {addressAt} from './addresses'
import type {SavedAddress, Workplaces} from './createWorkplaces'
import {type CityCode, colorsOf} from './places'

/**
 * Told to the app as the limit of the list and also enforced by savePrepAddress, which refuses a
 * fourth address.
 */
export const MOST_RECEPTION_ADDRESSES = 3

/**
 * Chosen by the stored city, so the map has a centre even while there is no home.
 */
const CENTRES: Record<CityCode, {lat: number; lon: number}> = {
  moscow: {lat: 55.75222, lon: 37.61556},
  spb: {lat: 59.93863, lon: 30.31413},
  tver: {lat: 56.85872, lon: 35.9176},
}

/**
 * The title is worked out from the point each time. For a point too far from the known streets it
 * is the coordinates, and the description stays empty.
 */
function addressItem({id, lat, lon}: SavedAddress) {
  const {address, location} = addressAt({lat, lon})
  return {id, title: address, description: location, coords: {lat, lon}}
}

export function settingsScreen(workplaces: Workplaces): GeoSettingsScreenData {
  const {home, reception, departure, worksRemotely} = workplaces
  // The home does not count here, as it is no way of working. Without reception addresses and
  // areas, the text about turning off remote work comes without a submit button and asks to add
  // one of them first.
  const worksInPerson = reception.length > 0 || departure.length > 0
  return {
    isCityWeb: workplaces.isRemoteOnly,
    defaultCenter: CENTRES[workplaces.city],
    notification: {
      type: 'warning',
      text: 'Укажите, где вы работаете, иначе мы не сможем подбирать вам заказы.',
    },
    details: [
      {
        code: PrepGeoSettingsCode.PREP_ADDRESS,
        type: PrepGeoSettingsType.EXACT,
        title: 'Мой адрес',
        description: 'Клиенты его не увидят',
        notification: {type: 'warning', text: 'Укажите адрес, чтобы видеть заказы поблизости.'},
        details: {items: home ? [addressItem(home)] : []},
      },
      {
        code: PrepGeoSettingsCode.AT_HOME,
        type: PrepGeoSettingsType.EXACT,
        title: 'Принимаю у себя',
        notification: {type: 'info', text: 'Добавьте адрес, если клиенты могут приехать к вам.'},
        details: {
          items: reception.map(addressItem),
          isMultiple: true,
          multipleLimit: MOST_RECEPTION_ADDRESSES,
        },
      },
      {
        code: PrepGeoSettingsCode.AT_CLIENT,
        type: PrepGeoSettingsType.GEO_LIST,
        title: 'Выезжаю к клиентам',
        notification: {type: 'info', text: 'Выберите районы, куда вам удобно ездить.'},
        details: {
          items: departure.map(place => ({id: place.id, title: place.name, lineColors: colorsOf(place)})),
        },
      },
      {
        code: PrepGeoSettingsCode.DIST,
        type: PrepGeoSettingsType.TOGGLE,
        title: 'Работаю дистанционно',
        description: 'Заказы со всей страны',
        isEnabled: worksRemotely,
      },
    ],
    disableAtHomeConfirmTexts: {
      title: 'Удалить последний адрес?',
      description: 'Вы перестанете видеть заказы клиентов, готовых приехать к вам.',
      submitButtonText: 'Удалить',
    },
    disableDistConfirmTexts: worksInPerson
      ? {
          title: 'Отключить дистанционную работу?',
          description: 'Вы перестанете видеть заказы из других городов.',
          submitButtonText: 'Отключить',
        }
      : {
          title: 'Это ваш единственный формат работы',
          description: 'Сначала добавьте адрес приёма или районы выезда.',
        },
  }
}
