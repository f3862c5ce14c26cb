export const DOUBLE_TAP_MS = 500

let closedAt = Number.NEGATIVE_INFINITY

/** For a press that took away what was pressed: the second tap of a double one lands on whatever lay beneath. */
export const noteClosingPress = (pressedAt: number) => {
  closedAt = pressedAt
}

/** What was mounted only after that press is never meant by mistake. */
export const isStraySecondTap = (mountedAt: number) =>
  // The phone's clock may have been set back since.
  mountedAt < closedAt && Math.abs(Date.now() - closedAt) < DOUBLE_TAP_MS
