import {BannerAnalytics} from '@vandro/analytics/features/BannerAnalytics'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {MILLISECONDS_IN_DAY, noop} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {checkGeoPermission} from '~/entities/geo'
import {
  type BoardType,
  readSessionAnalyticsData,
  type SearchQueryItem,
  searchEntitiesAtom,
} from '~/entities/ke-orders-entity'
import {showToast} from '~/shared/ui/uikit'
import {GeoPermissoinToast} from './GeoPermissoinToast'

/** Holds the time before which the toast is not shown again. */
const QUIET_UNTIL_KEY = 'geo_toast_timeout'
const QUIET_MS = 7 * MILLISECONDS_IN_DAY
const TOAST_MS = 7000

const isNearMe = ({type, id}: SearchQueryItem) => type === 'ALLOC' && id === '0'

/** The board has two search fields, and both see the same change. */
let isChecking = false

/** Asks for the phone's position, at most once a week, when the specialist searches for orders nearby. */
export function useGeoRequest(boardType?: BoardType) {
  const entities = useAtomValue(searchEntitiesAtom)
  useEffect(() => {
    if (isChecking || !entities.some(isNearMe)) return
    isChecking = true
    // A toast that can't be decided on is not worth an error: the search works from the home address.
    offerPermission(boardType)
      .catch(noop)
      .finally(() => {
        isChecking = false
      })
  }, [entities, boardType])
}

async function offerPermission(boardType?: BoardType) {
  const quietUntil = (await StorageService.get(QUIET_UNTIL_KEY)) ?? 0
  if (typeof quietUntil !== 'number' || quietUntil >= Date.now()) return
  const status = await checkGeoPermission()
  if (status !== 'denied' && status !== 'blocked') return

  const banner = {
    ...readSessionAnalyticsData(boardType),
    banner_type: 'fulltext_geo_permissoin_toast',
    current_page: 'orders_board',
  }
  BannerAnalytics.bannerView(banner)
  showToast(
    <GeoPermissoinToast
      mode={status === 'denied' ? 'request' : 'settings'}
      onPress={() => BannerAnalytics.bannerClick(banner)}
    />,
    {duration: TOAST_MS},
  )
  await StorageService.set(QUIET_UNTIL_KEY, Date.now() + QUIET_MS)
}
