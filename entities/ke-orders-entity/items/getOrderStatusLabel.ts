/** The `listView.status` of an order. */
export interface OrderListStatus {
  s4status?: string | null
  s4legend?: string | null
  type4legend?: string | null
  color4status?: string | null
  statusTheme?: string | null
}

const LEGEND_COLORS: Record<string, string> = {
  assigned: '#0088c4',
  deleted: '#C8CBD2',
  other: '#e72446',
  snbr: '#999999',
  wait: '#999999',
  read: '#999999',
}
const UNKNOWN_LEGEND_COLOR = 'rgba(0, 0, 0, 0.2)'

export function getOrderStatusLabel(status?: OrderListStatus | null) {
  // With `||` an empty `s4status` also gives way to the legend.
  const title = status?.s4status || status?.s4legend
  if (!title) return null
  // The status's own colour wins, then the one for its legend type: 'wait' gives #999999, while an
  // unlisted 'new' falls to the translucent black.
  const color = status.color4status || LEGEND_COLORS[status.type4legend ?? ''] || UNKNOWN_LEGEND_COLOR
  return {title, color, theme: status.statusTheme}
}
