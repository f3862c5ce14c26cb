import {useDebouncedCallback, usePersistCallback, useUpdateEffect} from '@vandro/hooks'
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {atom, getDefaultStore, useAtomValue} from 'jotai'
import {type RefObject, useRef, useState} from 'react'
import type {MapHandle} from '~/entities/geo'
import {fetchInterfaceData} from '~/entities/interface-data'
import {
  areAllOrdersHidden,
  type ClusterPlacemark,
  fetchMapPlacemarks,
  getMapSnippets,
  getPlacemarksAnalyticsData,
  getSingleSnippet,
  loadMoreMapSnippets,
  type MapAreaQuery,
  mapEventParams,
  mapHiddenOrderIdListAtom,
  mapPlacemarksDataMapAtom,
  OrdersMapAnalytics,
  ordersFilterParamsSafeAtom,
  ordersMapPositionListAtom,
  searchVariablesAtom,
  setActivePlacemarkAtom,
  setViewedPlacemarkAtom,
  useOnReturn,
} from '~/entities/ke-orders-entity'
import {raiseAboveSheet} from './camera/raiseAboveSheet'
import {isMapPositionedAtom} from './camera/useGeolocation'

const CAMERA_REST_MS = 300
const TAP_REST_MS = 50

export const SheetIndex = {COLLAPSED: 0, OPEN: 1}

const areAllHiddenAtom = atom(get =>
  areAllOrdersHidden(get(ordersMapPositionListAtom), get(mapHiddenOrderIdListAtom)),
)

/** One text may be searched for as a word, a service or a place. */
const searchKeyAtom = atom(get => JSON.stringify(get(searchVariablesAtom)))

/** An event about a list tells of the search that it was loaded with. */
const eventOf = ({searchEntities, ...list}: Awaited<ReturnType<typeof getMapSnippets>>) => ({
  ...mapEventParams(),
  ...list,
  searchQueryEntities: searchEntities,
})

/** What the map loads, and when: the visible area, a tapped cluster or a tapped pin. */
export function useHandleDataLoad(mapRef: RefObject<MapHandle | null>) {
  const atoms = getDefaultStore()
  const dispatch = useAppDispatch()
  const [isLoading, setIsLoading] = useState(true)
  const [isLoadingMore, setIsLoadingMore] = useState(false)
  const [sheetState, setSheetState] = useState(SheetIndex.COLLAPSED)
  const area = useRef<MapAreaQuery>(undefined)
  const activeKey = useRef('')
  const isFirstLoad = useRef(true)
  /** The map makes way for the sheet, which goes on listing the marker's orders. */
  const isMovedForMarker = useRef(false)

  function activate(key: string) {
    activeKey.current = key
    atoms.set(setActivePlacemarkAtom, key)
  }

  async function loadArea({useSavedFilter, isUnasked}: {useSavedFilter: boolean; isUnasked?: boolean}) {
    const coordinates = area.current
    if (!coordinates) return
    activate('')
    const [list, placemarks] = await Promise.all([
      getMapSnippets({
        searchArea: coordinates,
        isLoadingSetter: setIsLoading,
        useBackendSavedFilter: useSavedFilter,
        cancellable: true,
        isUnasked,
      }),
      fetchMapPlacemarks({coordinates, useSavedFilter}),
    ])
    OrdersMapAnalytics.OrdersMapUpdated({
      ...eventOf(list),
      ...getPlacemarksAnalyticsData(placemarks ?? {}),
      mapBoundaries: coordinates.searchArea,
    })
    if (!isFirstLoad.current) return
    isFirstLoad.current = false
    // Whoever uses the map may be taken into the experiment on its search.
    void dispatch(fetchInterfaceData(undefined, true))
  }

  /** The new answer may bring the tapped marker without its mark, so that is set again. */
  async function loadAround() {
    if (!area.current) return
    await fetchMapPlacemarks({coordinates: area.current, useSavedFilter: true})
    atoms.set(setActivePlacemarkAtom, activeKey.current)
  }

  const onBoundsChange = useAfterRest(CAMERA_REST_MS, () => {
    if (!atoms.get(isMapPositionedAtom)) return
    const keepsSheet = isMovedForMarker.current
    isMovedForMarker.current = false
    // The first move is the map's own: a list that a quick finger has opened before it stays.
    if (!keepsSheet && !isFirstLoad.current) setSheetState(SheetIndex.COLLAPSED)
    mapRef.current?.getVisibleRegion(({topRight, bottomLeft}) =>
      mapRef.current?.getCameraPosition(({zoom}) => {
        area.current = {searchArea: {northEast: topRight, southWest: bottomLeft}, zoom: Math.round(zoom)}
        if (keepsSheet) void loadAround()
        else void loadArea({useSavedFilter: true})
      }),
    )
  })

  function onCameraMove(isByPerson: boolean) {
    if (isByPerson) {
      isMovedForMarker.current = false
      // Whoever moves the map himself needn't wait until the app has found a place for it.
      atoms.set(isMapPositionedAtom, true)
    }
    onBoundsChange()
  }

  function onSheetOpened(height: number) {
    const marker = atoms.get(mapPlacemarksDataMapAtom)[activeKey.current]
    if (!marker || !mapRef.current) return
    raiseAboveSheet(mapRef.current, marker.coordinates, height, () => {
      isMovedForMarker.current = true
    })
  }

  const filters = useAtomValue(ordersFilterParamsSafeAtom)
  const search = useAtomValue(searchKeyAtom)
  useUpdateEffect(() => void loadArea({useSavedFilter: false}), [filters, search])

  useOnReturn(
    isAfterLongAbsence =>
      void (isAfterLongAbsence && loadArea({useSavedFilter: true, isUnasked: !isFirstLoad.current})),
  )

  const needsNewOrders = useAtomValue(areAllHiddenAtom) && !isLoading
  useUpdateEffect(() => void (needsNewOrders && loadArea({useSavedFilter: true})), [needsNewOrders])

  const onClusterClick = useAfterRest(TAP_REST_MS, async (cluster: ClusterPlacemark) => {
    activate(cluster.key)
    const list = await getMapSnippets({cluster, isLoadingSetter: setIsLoading})
    if (activeKey.current === cluster.key) setSheetState(SheetIndex.OPEN)
    atoms.set(setViewedPlacemarkAtom, cluster.key)
    OrdersMapAnalytics.ClusterClicked({
      ...eventOf(list),
      ordersFound: cluster.count,
      mapBoundaries: area.current?.searchArea,
    })
  })

  const onPinClick = useAfterRest(TAP_REST_MS, async (key: string) => {
    activate(key)
    atoms.set(setViewedPlacemarkAtom, key)
    const isFound = await getSingleSnippet(key, setIsLoading)
    if (activeKey.current !== key) return
    if (isFound) return setSheetState(SheetIndex.OPEN)
    // An active pin takes no taps, and this one can be tried again.
    activate('')
  })

  const onSnippetsListEndReached = () =>
    void loadMoreMapSnippets({isLoadingSetter: setIsLoadingMore, checkNetworkConnection})

  return {
    isLoading,
    isLoadingMore,
    sheetState,
    setSheetState,
    onCameraMove,
    onSheetOpened,
    onClusterClick,
    onPinClick,
    onSnippetsListEndReached,
  }
}

/** Keeps its identity, so that no marker is drawn again because of it. */
function useAfterRest<Args extends unknown[]>(restMs: number, act: (...args: Args) => unknown) {
  return useDebouncedCallback(usePersistCallback(act), restMs, [])
}
