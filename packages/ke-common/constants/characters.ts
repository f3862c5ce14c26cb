export {NBSP, THINSP} from '@vandro/utils/characters'

export const MDASH = '—'
/**
 * The outer quotation marks of Russian text, opening and then closing.
 */
export const LAQUO = '«'
export const RAQUO = '»'
export const BULL = '•'
