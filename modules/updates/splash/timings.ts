/** The progress runs to its end for this long, and then the app is reloaded. */
export const FINISHING_MS = 600

export const SKIP_AFTER_MS = 10_000

export const FADE_OUT_MS = 400
