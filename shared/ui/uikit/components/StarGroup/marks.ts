/*
 * Turns a rating into the look of five stars. Filled stars all take the colour of the whole
 * rating, not of their own place, and empty ones a faint grey that depends on the theme.
 */
import {palette} from '../../tokens/colors'
import {changeRgbaAlpha} from '../../utils/changeRgbaAlpha'

const RATE_MARKS_ARRAY = ['1', '2', '3', '4', '5'] as const

export type StarMark = (typeof RATE_MARKS_ARRAY)[number]

/** Above the five stars: a tap never gives it. */
export const FIVE_PLUS = '5+'

export type StarTheme = 'light' | 'dark'

const COLORS_BY_VALUE: Partial<Record<string, string>> = {
  1: 'rgba(224, 25, 53, 1)',
  2: 'rgba(233, 70, 39, 1)',
  3: 'rgba(240, 103, 28, 1)',
  4: 'rgba(246, 133, 18, 1)',
  5: 'rgba(255, 184, 0, 1)',
  [FIVE_PLUS]: 'rgba(255, 184, 0, 1)',
}

export const getFilledIconColor = (value: string) => COLORS_BY_VALUE[value]

export const getEmptyIconColor = (theme?: StarTheme) =>
  theme === 'dark' ? changeRgbaAlpha(palette.g100, 0.3) : changeRgbaAlpha(palette.g500, 0.1)

/** The five stars, left to right. No star is ever partly filled. */
export function getStars(value: string | null | undefined, theme?: StarTheme) {
  // `parseInt` reads "5+" as 5, and "3" fills stars 1 to 3. A missing value becomes NaN, and no
  // comparison with it holds, so all five stay empty.
  const given = value ?? ''
  return RATE_MARKS_ARRAY.map(mark => {
    const isFilled = Number.parseInt(given, 10) >= Number(mark)
    return {
      mark,
      isFilled,
      isLast: mark === '5',
      color: isFilled ? getFilledIconColor(given) : getEmptyIconColor(theme),
    }
  })
}
