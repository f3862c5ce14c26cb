export const NBSP = '\u00a0'
/** The narrow space that doesn't break a line; U+2009 would. */
export const THINSP = '\u202f'
export const MIDDLE_DOT = '·'
