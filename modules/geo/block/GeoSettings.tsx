/*
 * Loads the geo settings record, renders nothing until it is there and then passes it on to
 * `Overview`. The record's arrival also triggers one analytics report with the numbers of places
 * in the AT_HOME and AT_CLIENT blocks.
 */
import {useQuery} from '@tanstack/react-query'
import {useConditionalEffectOnce} from '@vandro/hooks'
import {GeoSettingsAnalytics} from '../GeoSettingsAnalytics'
import {itemsOf, PrepGeoSettingsCode} from '../settings/GeoSettingsScreenData'
import {GeoSettingsScreen} from '../settings/GeoSettingsService'
import {Overview} from './Overview'

/** The profile's card of where the specialist works. */
export function GeoSettings({title}: {title?: string}) {
  const {data} = useQuery(GeoSettingsScreen)

  // Counts 0 for a code that has no block in the record.
  const countOf = (code: PrepGeoSettingsCode) =>
    itemsOf(data?.details.find(block => block.code === code)).length
  useConditionalEffectOnce(
    () =>
      GeoSettingsAnalytics.ProfileGeoOpen({
        geo_at_home_cnt: countOf(PrepGeoSettingsCode.AT_HOME),
        geo_departure_cnt: countOf(PrepGeoSettingsCode.AT_CLIENT),
      }),
    data,
  )

  return data ? <Overview title={title} geoSettingsScreenData={data} /> : null
}
