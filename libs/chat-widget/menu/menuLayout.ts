import {spaces} from '~/shared/ui/uikit/tokens/sizes'

export const HOLD_ITEM_HEIGHT = spaces.m[12]
export const MENU_WIDTH = 224
export const MENU_VERTICAL_GAP = 8
export const REACTIONS_DEFAULT_HEIGHT = 52
export const REACTIONS_EXPANDED_HEIGHT = 96

const MENU_TOP_SPACING = spaces.m[1]
const MENU_BOTTOM_SPACING = spaces.m[16]
const SEPARATOR_HEIGHT_NORMAL = 1
const SEPARATOR_HEIGHT_LARGE = 4

export const TRANSFORM_TIMING = {duration: 250}
export const SPRING_CONFIGURATION = {damping: 33, mass: 1.03, stiffness: 500}
export const SPRING_CONFIGURATION_MENU = {damping: 30, mass: 1.15, stiffness: 550}

/** Where a bubble and its menu stand across the row. */
export const ALIGNMENTS = {inbound: 'flex-start', outbound: 'flex-end', system: 'center'} as const

/** In the window. */
export interface ItemRect {
  x: number
  y: number
  width: number
  height: number
}

interface Item {
  isDestructive?: boolean
}

/** Of the line under an item. A thick one sets the destructive items apart. */
export function separatorHeight(item: Item, next: Item | undefined) {
  if (!next) return 0
  return !item.isDestructive === !next.isDestructive ? SEPARATOR_HEIGHT_NORMAL : SEPARATOR_HEIGHT_LARGE
}

export const calculateMenuHeight = (items: Item[]) =>
  items.reduce(
    (height, item, index) => height + HOLD_ITEM_HEIGHT + separatorHeight(item, items[index + 1]),
    0,
  )

interface Fit {
  safeAreaTop: number
  safeAreaBottom: number
  windowHeight: number
  messageY: number
  messageHeight: number
  menuHeight: number
}

/** How far a bubble moves down (up, when negative) so that it and its menu are on the screen. */
export function calculateTransformValue({
  safeAreaTop,
  safeAreaBottom,
  windowHeight,
  messageY,
  messageHeight,
  menuHeight,
}: Fit) {
  const menuBottom =
    messageY + messageHeight + MENU_TOP_SPACING + menuHeight + MENU_BOTTOM_SPACING + REACTIONS_EXPANDED_HEIGHT
  const roomBelow = windowHeight - safeAreaBottom - menuBottom
  const hiddenAbove = Math.max(0, safeAreaTop - messageY)
  return Math.min(hiddenAbove, roomBelow)
}
