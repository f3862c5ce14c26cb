export {OrdersBoardAnalytics, OrdersFilterAnalytics, OrdersFulltextAnalytics} from './analytics/boardEvents'
export {getSnippetViewedData} from './analytics/getSnippetViewedData'
export {mapEventParams, mapQueryParams} from './analytics/mapEventParams'
export {getPlacemarksAnalyticsData} from './analytics/mapParams'
export {OrdersMapAnalytics} from './analytics/OrdersMapAnalytics'
export {BoardAnalyticsCurrentPage, BoardType, PageSource} from './analytics/sources'
export {useBoardOpenAnalytics} from './analytics/useBoardOpenAnalytics'
export {
  mapSessionAnalyticsDataAtom,
  readSessionAnalyticsData,
  sessionAnalyticsDataAtom,
  useSessionAnalyticsData,
} from './analytics/useSessionAnalyticsData'
export {SET_IS_BID_TEMPLATE_SAVING, setIsBidTemplateSaving} from './bidTemplateSaving'
export {boards} from './board/boardAttempts'
export {checkNewOrders, throttledCheckNewOrders} from './board/checkNewOrders'
export {
  firstPageLoadTsAtom,
  freshOrdersCountAtom,
  lastBoardFreshCheckTimeAtom,
  setFreshOrdersCountWithStorageAtom,
  setLastBoardFreshCheckTimeWithStorageAtom,
} from './board/freshOrdersAtoms'
export {getOrdersList} from './board/getOrdersList'
export {dropPreloadedOrdersList, getInitialOrdersList, preloadOrdersList} from './board/initialLoad'
export {
  boardItemsPositionListAtom,
  boardSnippetsCountAtom,
  byIdAtom,
  createCarouselByIdAtom,
  createSnippetByIdAtom,
  ordersBoardSecondaryItemsByIdAtom,
} from './board/itemAtoms'
export {loadMoreOrders} from './board/loadMoreOrders'
export {
  hideOrderAtom,
  refuseOrderOnScreenAtom,
  sentBidAtom,
  setCarouselInViewportAtom,
  setOrderSeenAtom,
  setOrderViewAtom,
  setSnippetSeenAtom,
} from './board/markAtoms'
export {isBoardOutdatedAtom, outdateBoard, outdatingBoard} from './board/outdatedBoard'
export {
  addBoardItemsAtom,
  boardAnalyticsDataAtom,
  boardDescriptionAtom,
  nextCursorAtom,
  ordersTsDiffAtom,
  setOrdersBoardAtom,
  setOrdersTsAtom,
  totalCountAtom,
} from './board/pageAtoms'
export {refreshOrdersList} from './board/refreshOrdersList'
export {
  boardOriginAtom,
  isBoardFocusedAtom,
  isHeaderCollapsedAtom,
  isHistoryFirstAtom,
  isLoadingMoreOrdersAtom,
  isLoadingOrdersAtom,
  isRefreshingOrdersAtom,
  isSavingQuickFiltersAtom,
} from './board/screenAtoms'
export {setReduxOrdersSearch} from './board/setReduxOrdersSearch'
export {useOnReturn} from './board/useOnReturn'
export {useKeSearchCrossSellItemsQuery} from './crossSell/crossSell.generated'
export {crossSellPositionListAtom, setCrossSellDataAtom} from './crossSell/crossSellAtoms'
export {applyFilters, applyQuickFilters} from './filters/applyFilters'
export {
  type BoardFilterItem,
  isListFilterItem,
  isRangeFilterItem,
  isToggleFilterItem,
  type ListFilterItem,
  type RangeFilterItem,
} from './filters/BoardFilterItem'
export {convertSelectedValuesForFiltersInput} from './filters/convertSelectedValuesForFiltersInput'
export {
  calculateSelectedFiltersCount,
  type FilterSelectedValues,
  type ListFilterValue,
  type RangeFilterValue,
} from './filters/FilterSelectedValues'
export {type FilterChip, getQuickFilterItems, getSortedChipsFromFilterItems} from './filters/filterChips'
export {
  isLoadingOrdersFilterAtom,
  isOrdersFilterLoadingSucceededAtom,
  ordersFilterParamsAtom,
  ordersFilterParamsSafeAtom,
  savedFilterAtom,
} from './filters/filterListAtoms'
export {useKeSearchBoardFilterQuery, useSetKeSearchBoardFiltersMutation} from './filters/filters.generated'
export {
  convertSelectedFiltersForAnalytics,
  generateFiltersDataForAnalytics,
} from './filters/filtersForAnalytics'
export {loadAndSetOrdersFilters, loadOrdersFilter} from './filters/loadFilters'
export {loadOrderFilterWithPerformance} from './filters/OrdersFilterService'
export {createListFilterSelectedValueFromFilterItem} from './filters/savedSelection'
export {returnToSavedFilters, setBoardFilters} from './filters/saveFilters'
export {
  filterSelectedValuesAtom as selectedValuesAtom,
  listFiltersAtom,
  rangeFiltersAtom,
  resetFiltersSelectedValuesAtom,
  setFiltersInitialSelectedValuesAtom,
  setListFiltersAtom,
  setRangeFiltersAtom,
  setToggleFiltersAtom,
  toggleFiltersAtom,
} from './filters/selectionAtoms'
export {
  selectedFiltersForAnalyticsAtom,
  useFiltersForAnalytics,
  useSelectedFiltersCount,
} from './filters/selectionHooks'
export {
  type KeSearchCarousel,
  type KeSearchDivider,
  OrdersBoardItemType,
} from './items/BoardItem'
export {
  BoardEmptyStateActionType,
  EmptyStateImageKey,
  KeBoardEmptyStateSupportedActions,
} from './items/emptyState'
export {getOrderStatusLabel} from './items/getOrderStatusLabel'
export type {
  KeSearchSnippet,
  SnippetBadge,
  SnippetImage,
  SnippetLocation,
  SnippetPrice,
  SnippetStatus,
} from './items/KeSearchSnippet'
export {
  areAllOrdersHidden,
  type BoardItemPosition,
  getItemIndexInBoardItems,
} from './items/positions'
export {getSnippetPhotoBorders, PHOTOS_TO_RENDER_COUNT} from './items/snippetPhotos'
export {formatPriceForAccessibility, getSnippetPriceString} from './items/snippetPrice'
export {convertKeSearchSnippetToSnippetData, locationNotEmpty} from './items/snippets'
export {FILTERS_TAGS, LIST_TAGS, MAP_TAGS, SUGGEST_TAGS} from './logTags'
export {clearMap} from './map/clearMap'
export {fetchMapPlacemarks} from './map/fetchMapPlacemarks'
export {
  getMapBoundariesFromArrayBounds,
  INITIAL_MAP_BOUNDARIES,
  INITIAL_MAP_POSITION,
  type MapAreaQuery,
  type MapBounds,
  type MapPoint,
} from './map/geometry'
export {getMapSnippets} from './map/getMapSnippets'
export {getSingleSnippet} from './map/getSingleSnippet'
export {hidePlacemarkByOrderId} from './map/hidePlacemarkByOrderId'
export {loadMoreMapSnippets} from './map/loadMoreMapSnippets'
export {
  type ClusterPlacemark,
  ClusterType,
  calculatePlacemarksCount,
  findClusterIdByCoordinates,
  findPlacemarkPinByOrderId,
  isClustersEqual,
  type PinPlacemark,
} from './map/MapPlacemark'
export {
  useKeFindNearestOrdersQuery,
  useKeSearchMapBBoxCoordinatesQuery,
  useKeSearchMapPlacemarksQuery,
} from './map/map.generated'
export {convertClusterCountToText, getClusterSizeByCount, getMapMarkerShape, MarkerShape} from './map/markers'
export {OrdersMapService} from './map/OrdersMapService'
export {
  createMapPlacemarkByIdSelectorAtom,
  hideItemFromPlacemarkAtom,
  mapPlacemarksAtom,
  mapPlacemarksDataMapAtom,
  mapPlacemarksPositionListAtom,
  setActivePlacemarkAtom,
  setMapPlacemarksAtom,
  setViewedPlacemarkAtom,
} from './map/placemarkAtoms'
export {
  addMapItemsAtom,
  createEmptyStateByIdAtom,
  createMapSnippetByIdAtom,
  hideMapOrderAtom,
  mapSnippetsCursorAtom,
  mapTotalCountAtom,
  ordersMapPositionListAtom,
  ordersMapPositionListCountAtom,
  ordersMapSecondaryItemsByIdAtom,
  ordersMapSnippetsByIdAtom,
  setMapSnippetSeenAtom,
  setOrdersMapAtom,
  setOrdersMapSingleSnippetAtom,
} from './map/sheetAtoms'
export {mapBoardAnalyticsDataForOrder} from './order/mapBoardAnalyticsDataForOrder'
export {
  type FulltextSuggest,
  type FulltextSuggestEntity,
  FulltextSuggestType,
} from './query/FulltextSuggest'
export {groupSuggests, type SuggestGroup} from './query/groupSuggests'
export {
  getFulltextSuggestEntityIndex,
  getFulltextSuggestItemIndex,
  getRowIndexInAnswer,
} from './query/hintIndex'
export {
  mapFulltextSuggestItemsToAnalyticsArrays,
  mapFulltextSuggestItemsToAnalyticsArraysDeprecated,
} from './query/hintsForAnalytics'
export {mergeSearchTextWithEntities} from './query/mergeSearchTextWithEntities'
export {searchQueryToAnalyticsQueryEntities} from './query/queryForAnalytics'
export {
  FulltextQuerySource,
  mapFullTextSuggestTypeToQuerySource,
  searchQueryItemsToQuerySource,
} from './query/querySource'
export {
  convertSearchQueryItemsToQuery,
  EMPTY_SEARCH_QUERY,
  type SearchQueryItem,
} from './query/SearchQueryItem'
export {
  isFulltextModalActiveAtom,
  plainSearchQueryAtom,
  searchEntitiesAtom,
  searchQueryAtom,
  searchQuerySourceAtom,
  searchVariablesAtom,
  setSearchQueryAtom,
} from './query/searchQueryAtoms'
export {
  useCancelOrderRefuseMutation,
  useInfiniteOrderRefuseSurveyByOrderIdQuery,
  useOrderRefuseMutation,
  useOrderRefuseSurveyByOrderIdQuery,
  useOrderSuitabilitySurveyByOrderIdQuery,
} from './refuse/orderRefuse.generated'
export {
  collapseRefusedAtom,
  giveRefusedBackAtom,
  hiddenOrderIdListAtom,
  hiddenRefusedIdsAtom,
  isRefusingOrderAtom,
  mapHiddenOrderIdListAtom,
  refuseOrderAtom,
} from './refuse/refusedOrders'
export {REFUSE_ORDER_KE_FORM_ID} from './refuse/refuseForm'
export {
  type BoardListRow,
  OrdersBoardListViewType,
  type RowDetails,
  type SurveyOption,
} from './rows/BoardListRow'
export {convertOrdersDataToFlatList} from './rows/convertOrdersDataToFlatList'
export {
  useAddSearchHistoryKeMutation,
  useInfiniteSuggestSearchQueryKEQuery,
  useRemoveSearchHistoryKEMutation,
  useSuggestSearchQueryKEQuery,
} from './search/search.generated'
export {searchEvents} from './search/searchEvents'
export {removeFromSearchHistory} from './search/searchRequests'
export {useReplaceSearchQueryWithObject} from './search/useReplaceSearchQueryWithObject'
export {useSearchSuggestions} from './search/useSearchSuggestions'
export {useSubmit} from './search/useSubmit'
export {useKeSearchBoardItemsQuery} from './service/boardItems.generated'
export {useKeSearchBoardItemsCountQuery} from './service/boardItemsCount.generated'
export {normalizeHistoryOrders} from './service/normalizeOrders'
export {getOrdersCount, OrdersService} from './service/OrdersService'
export {useKeSearchSingleSnippetQuery} from './service/singleSnippet.generated'
export {useSaveKeSearchViewedSnippetMutation} from './service/viewedSnippets.generated'
export {viewedSnippetsTracker} from './service/viewedSnippetsTracker'
export {oncePerSession} from './session/oncePerSession'
export {
  areSessionDatasEqual,
  generateSessionData,
  generateSessionDate,
  type SearchSession,
} from './session/SearchSession'
export {
  enrichSessionDataWithFiltersAtom,
  filtersForAnalyticsAtom,
  isBoardWithFiltersAtom,
  mapSessionDataAtom,
  sessionDataAtom,
  sessionIdAtom,
} from './session/sessionAtoms'
export {
  helpModalAtom,
  setHelpModalLoadingAtom,
  setHelpModalObjectAtom,
  setHelpModalVisibleAtom,
} from './tariffHelp/helpModalAtoms'
export {showHelpModal} from './tariffHelp/showHelpModal'
export {
  HELP_TYPE_DETAILS,
  HELP_TYPE_ORDERS,
  type OrderToPayRecord,
  type TariffHelp,
  type TariffHelpItem,
} from './tariffHelp/tariffs'
