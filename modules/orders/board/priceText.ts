import type {BoardOrder} from './boardOrders'

/** "от 1500 ₽ за урок": the parts that are there, one space apart. */
export const priceText = (price: BoardOrder['price']) =>
  [price?.prefix, price?.value, price?.suffix].filter(Boolean).join(' ')
