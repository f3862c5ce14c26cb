import type {QueryGeoPlacesSearchArgs} from '@vandro/network/schema.generated'
import type {Workplaces} from './createWorkplaces'
import {ancestorsOf, cityNamedBy, colorsOf, PLACES, type Place} from './places'

const COUNTRY_CODE = 'RU'

const geoplace = ({id, name, typ, city, parent, lines}: Place) => ({
  _id: id,
  name,
  typ,
  lines,
  parentId: parent?.id,
  geoCity: {_id: city},
})

/** The first district of the city stands for the one of the home address. */
export const geoForEditor = ({home, city, departure}: Workplaces) => ({
  homeDistrictGeoplaces: PLACES.filter(({parent}) => home && parent === cityNamedBy(city))
    .slice(0, 1)
    .map(geoplace),
  selectedLeaveGeoplaces: departure.map(geoplace),
})

export const searchPlaces = ({term, geoCode, type}: QueryGeoPlacesSearchArgs) =>
  PLACES.filter(
    ({name, typ, city}) =>
      name.toLowerCase().includes(term.trim().toLowerCase()) &&
      [COUNTRY_CODE, city].includes(geoCode) &&
      (type?.includes(typ) ?? true),
  ).map(place => ({
    id: place.id,
    name: place.name,
    typ: place.typ,
    // The app writes it before the names of districts only, and the towns of a region are districts too.
    title: place.parent?.typ === 'GITY' ? 'г.' : 'район',
    explaining_ancestor: place.parent?.name,
    parent_id: place.parent?.id,
    parentIds: ancestorsOf(place).map(({id}) => id),
    colors: colorsOf(place),
  }))

/**
 * The districts and stations of the same city that lie in none of the given ones, nearest in the list first. Also the
 * given ones themselves: the app leaves out what is chosen, and may offer the home district.
 */
export function similarPlaces(ids: string[]) {
  const given = PLACES.filter(({id}) => ids.includes(String(id)))
  const distanceOf = ({id}: Place) => Math.min(...given.map(place => Math.abs(place.id - id)))
  return PLACES.filter(
    place =>
      ['DISTRICT', 'METRO'].includes(place.typ) &&
      given.some(({city}) => city === place.city) &&
      !given.some(other => other === place.parent && other.typ === 'DISTRICT'),
  )
    .sort((a, b) => distanceOf(a) - distanceOf(b))
    .map(geoplace)
}
