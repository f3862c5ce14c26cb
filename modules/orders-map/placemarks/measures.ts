import sumBy from 'lodash/sumBy'
import type {PinPlacemark} from '~/entities/ke-orders-entity'

export const PIN_SIZE = 12
export const ACTIVE_PIN_SIZE = 16
export const ORDERS_MAP_Z_INDEXES = {
  userPositionMarker: 1,
  pin: 1,
  activePin: 2,
  cluster: 1,
  activeCluster: 2,
}

const MIN_DESCRIPTION_WIDTH = 50
const MAX_DESCRIPTION_WIDTH = 152
const DESCRIPTION_PADDINGS = 16
const WIDE_LETTERS = 'wmшщымюжфд'

export type Description = NonNullable<PinPlacemark['description']>

const isWide = (letter: string) => letter !== letter.toLowerCase() || WIDE_LETTERS.includes(letter)

export const getStringApproximateWidth = (text?: string | null) =>
  sumBy([...(text ?? '')], letter => (isWide(letter) ? 10 : 8.5))

/** An estimate, because a marker needs its size and its anchor before it is laid out. */
export function getDescriptionWidth({title, subtitle}: Description) {
  const secondLine = sumBy([subtitle?.prefix, subtitle?.body, subtitle?.postfix], getStringApproximateWidth)
  const width = Math.max(getStringApproximateWidth(title), secondLine) + DESCRIPTION_PADDINGS
  return Math.min(Math.max(width, MIN_DESCRIPTION_WIDTH), MAX_DESCRIPTION_WIDTH)
}

/** A label that the server hides shows only on the active pin. */
export const shownLabelOf = ({description, isActive}: Partial<PinPlacemark>) =>
  description && (!description.isHidden || isActive) ? description : undefined
