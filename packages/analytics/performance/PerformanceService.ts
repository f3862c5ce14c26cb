/*
 * Answers which performance marks are accepted, from a fixed list drawn from four groups of keys:
 * order list, profile, app start and my orders. A key added to one of these groups is not accepted
 * until it is listed here too.
 */
import {PerfKeysAppStart, PerfKeysMyOrders, PerfKeysOrderList, PerfKeysProfile} from './perfKeys'

/** Marks under any other key are timed and dropped. */
const ACCEPTABLE_KEYS = [
  PerfKeysOrderList.ScreenCompleteLoad,
  PerfKeysOrderList.RefreshCompleteLoad,
  PerfKeysOrderList.LoadMoreCompleteLoad,
  PerfKeysOrderList.ScreenOrdersDispatch,
  PerfKeysProfile.CompleteLoad,
  PerfKeysAppStart.AppDidMount,
  PerfKeysAppStart.AppStart,
  PerfKeysAppStart.InitializeApp,
  PerfKeysAppStart.OnAppStarted,
  PerfKeysAppStart.InitAppsflyer,
  PerfKeysAppStart.InitYaMap,
  PerfKeysAppStart.AppStartMountingToOrderStartLoading,
  PerfKeysMyOrders.LoadOrderDetails,
  PerfKeysMyOrders.LoadMessenger,
  PerfKeysMyOrders.FetchTabs,
  PerfKeysMyOrders.LoadMessengersListForSearch,
  PerfKeysMyOrders.LoadMessengersListFirstTry,
  PerfKeysMyOrders.LoadMessengersListSecondTry,
]

export const PerformanceService = {
  // The list is at hand, but callers get a promise and must await it. Each call hands out the same
  // array, read-only by its type alone, so changing it would change it for all callers.
  fetchAcceptableKeys: async (): Promise<readonly string[]> => ACCEPTABLE_KEYS,
}
