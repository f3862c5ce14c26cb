/** The orders are numbered from the oldest one. Their ids have gaps, as on a real marketplace. */
export const idOfOrder = (number: number) => String(84_000_000 + number * 17)
