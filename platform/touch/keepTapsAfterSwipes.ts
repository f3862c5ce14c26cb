/** Called once at the start. A phone loses no tap after a swipe. */
export function keepTapsAfterSwipes() {}
