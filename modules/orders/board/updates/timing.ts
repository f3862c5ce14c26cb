/** The board asks for new orders no more often than this. */
const CHECK_NEW_ORDERS_TIMEOUT = 300_000

/** On the standard tariff the first bid takes the order, so new ones must be seen sooner. */
const STANDARD_TARIFF_CAP_MS = 60_000

const LONG_ABSENCE_MS = 1_800_000

export function newOrdersInterval(isZelkoStandardActive: boolean, fromLaunchArguments?: number) {
  const interval = fromLaunchArguments || CHECK_NEW_ORDERS_TIMEOUT
  return isZelkoStandardActive ? Math.min(interval, STANDARD_TARIFF_CAP_MS) : interval
}

/** The date is empty until the app has first gone to the background. */
export const isLongAbsence = (appLastHideDate: string, now: number) =>
  appLastHideDate !== '' && now - Date.parse(appLastHideDate) > LONG_ABSENCE_MS
