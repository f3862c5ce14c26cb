/** What the events of an order's card say about the list that it was opened from. The order's own values win. */
export const mapBoardAnalyticsDataForOrder = (
  snippetData?: object | null,
  boardExtras?: object | null,
): Record<string, unknown> => ({...boardExtras, ...snippetData})
