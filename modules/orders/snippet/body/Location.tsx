import {memo} from 'react'
import type {KeSearchSnippet} from '~/entities/ke-orders-entity'
import {locationNotEmpty} from '~/entities/ke-orders-entity'
import {Icon16Distant, Icon16Home, Icon16Location} from '~/shared/ui/uikit/icons'
import {LocationBlock} from './LocationBlock'

const PLACES = [
  {field: 'remote', icon: Icon16Distant, testID: 'remote_view'},
  {field: 'orderLocation', icon: Icon16Home, testID: 'order_location_view'},
  {field: 'clientMayCome', icon: Icon16Location, testID: 'client_may_come_view'},
] as const

/** A line for each kind of place that the order has. */
export const Location = memo(function Location({location}: {location: NonNullable<KeSearchSnippet['geo']>}) {
  // A recycled row keeps its lines and only refills them.
  let line = 0
  return PLACES.map(({field, icon, testID}) => {
    const place = location[field]
    return (
      locationNotEmpty(place) && <LocationBlock key={line++} location={place} icon={icon} testID={testID} />
    )
  })
})
