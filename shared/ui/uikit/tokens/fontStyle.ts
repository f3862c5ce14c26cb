/**
 * Holds what both type scales share: the heading family, and `sized`, which joins a face and its
 * measures into a new style.
 */
export const HEADING_FAMILY = 'ONY-FORMDigitalZELKO-Medium'

export interface FontFace {
  fontFamily: string
  fontWeight?: 'normal' | '500' | '600'
}

export interface FontStyle extends FontFace {
  fontSize: number
  lineHeight: number
  letterSpacing: number
}

export function sized(
  face: FontFace,
  fontSize: number,
  lineHeight: number,
  letterSpacing: number,
): FontStyle {
  return {...face, fontSize, lineHeight, letterSpacing}
}
