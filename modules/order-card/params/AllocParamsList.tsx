/*
 * Shows where and when the work is done, one row for each parameter. A `geo` parameter gets a row
 * with an icon for its kind of place and, as far as its details allow, a route link, metro
 * stations and a map; the others fall to `DefaultParam`.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {type ComponentType, useContext} from 'react'
import {canDisplayMap, openAddressInOtherApp} from '~/entities/geo'
import {type OrderAddress, OrderAnalytics, type OrderParam} from '~/entities/order'
import {Icon16Distant, Icon16Home, Icon16Location} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView, ParamLink, ParamText} from '../card/BaseBlock'
import {OrderCardAnalyticsContext} from '../card/OrderCardAnalyticsContext'
import {DefaultParam} from './DefaultParam'
import {MapPreview} from './MapPreview'
import {MetroList} from './MetroList'

/** By the server's codes of where the work is done. One code may stand for several places, and has one icon. */
const ICONS_BY_ALLOC_VAL: [values: number[], icon: ComponentType][] = [
  [[3, 5, 7, 9], Icon16Distant],
  [[-1, 0], Icon16Location],
  [[1], Icon16Home],
]

/**
 * The check is against `undefined` because 0 is a valid code. So 5 finds the first row and
 * `Icon16Distant`, 0 finds `Icon16Location`, and 2 finds nothing, which leaves the title without
 * an icon.
 */
const getIconByAllocVal = (value?: number) =>
  ICONS_BY_ALLOC_VAL.find(([values]) => value !== undefined && values.includes(value))?.[1]

/** Where and when. */
export function AllocParamsList({orderId, params}: {orderId: string; params?: OrderParam[]}) {
  if (!params?.length) return null
  return (
    <BaseBlock>
      {params.map((param, position) => {
        // Labels may repeat, so the position keeps the keys apart.
        const key = `${param.label}_${position}`
        return param.code === 'geo' ? (
          <GeoParam key={key} orderId={orderId} param={param} />
        ) : (
          <DefaultParam key={key} param={param} />
        )
      })}
    </BaseBlock>
  )
}

function GeoParam({orderId, param: {label, txt, details}}: {orderId: string; param: OrderParam}) {
  const analytics = useContext(OrderCardAnalyticsContext)
  const canOpenMapApplication = useAppSelector(state => state.canOpenMapApplication)
  const {alloc_val, oaddrs, lines} = details ?? {}
  const Icon = getIconByAllocVal(alloc_val)

  // The event is sent before the other app is asked to open, so it counts taps, not routes that
  // were really shown. A missing coordinate is passed on as an empty string.
  function buildRoute({lat = '', lon = '', addr}: OrderAddress) {
    OrderAnalytics.OrderRoute({order_id: orderId, ...analytics?.extraData})
    void openAddressInOtherApp(lat, lon, addr)
  }

  // The route link needs both an app that can open it and an address fit for a map. The preview
  // below does not depend on such an app, and makes the `canDisplayMap` check itself.
  return (
    <BaseParamView title={label} leading={Icon && <Icon />}>
      {!!txt && <ParamText>{txt}</ParamText>}
      {canOpenMapApplication && oaddrs && canDisplayMap(oaddrs) && (
        <ParamLink onPress={() => buildRoute(oaddrs)}>Построить маршрут</ParamLink>
      )}
      {lines && <MetroList lines={lines} />}
      {oaddrs && (
        <MapPreview oaddrs={oaddrs} onMapOpen={() => OrderAnalytics.OrderMapClick({order_id: orderId})} />
      )}
    </BaseParamView>
  )
}
