import type {HintPlaces} from '~/entities/geo/GeocodedPoint'
import type {CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {ADDRESSES, addressAt, findAddress} from './addresses'

const MOST_REMEMBERED = 5

export const domain: CreateDomain = () => {
  const histories = new Map<string, HintPlaces['history']>()

  return {
    mobile: {
      // Nothing reads the positions back; the journal keeps them.
      setCoords: () => ({}),

      getGeoPointByCoords: addressAt,

      getGeoPointByAddress({address}) {
        const place = findAddress(address)
        if (!place) throw new Refusal({detail: 'Адрес не найден'})
        return place
      },

      getPrepHintPlaces: (_data, {account}) => ({
        favorites: ADDRESSES.slice(0, 2),
        history: histories.get(account.id) ?? [],
      }),

      savePaddrsSearchHistory({address, location}, {account}) {
        const earlier = (histories.get(account.id) ?? []).filter(place => place.address !== address)
        histories.set(account.id, [{address, location}, ...earlier].slice(0, MOST_REMEMBERED))
      },
    },
  }
}
