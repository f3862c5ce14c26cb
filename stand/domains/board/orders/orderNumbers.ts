export const ORDERS_AT_START = 708

/** The orders are numbered from the oldest one. */
export const idOfOrder = (number: number) => String(84_000_000 + number * 17)
