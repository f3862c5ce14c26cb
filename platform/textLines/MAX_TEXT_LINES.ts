/** The line limit of a text that may be as long as it likes. */
export const MAX_TEXT_LINES: number = 9999
