/** The board asks for new orders no more often than this. */
const CHECK_NEW_ORDERS_TIMEOUT = 300_000

/** On the standard tariff the first bid takes the order, so new ones must be seen sooner. */
const STANDARD_TARIFF_CAP_MS = 60_000

export function newOrdersInterval(isZelkoStandardActive: boolean, fromLaunchArguments?: number) {
  const interval = fromLaunchArguments || CHECK_NEW_ORDERS_TIMEOUT
  return isZelkoStandardActive ? Math.min(interval, STANDARD_TARIFF_CAP_MS) : interval
}
