/** No limit at all: in a browser any limit makes a block of a text, which then can't flow inside another. */
export const MAX_TEXT_LINES: number = 0
