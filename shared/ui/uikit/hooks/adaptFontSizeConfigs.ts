// No screen reaches this.
import type {OldFontName} from '../tokens/oldFonts'

interface FontForLines {
  minLinesForUsingConfig: number
  font: OldFontName
}

export interface AdaptFontSizeConfig {
  /** Drawn first. */
  desirableFont: OldFontName
  /** Also for a single word, where the other list is missing. */
  configForTextWithSpaces?: FontForLines[]
  configForTextWithoutSpaces?: FontForLines[]
}

/** A phrase may take two lines, a single word only one. */
const shrinking = (font: OldFontName, smaller: OldFontName): AdaptFontSizeConfig => ({
  desirableFont: font,
  configForTextWithSpaces: [
    {minLinesForUsingConfig: 1, font},
    {minLinesForUsingConfig: 3, font: smaller},
  ],
  configForTextWithoutSpaces: [
    {minLinesForUsingConfig: 1, font},
    {minLinesForUsingConfig: 2, font: smaller},
  ],
})

export const adaptFontSizePredefinedConfigForHeadingL = shrinking('HeadingL', 'HeadingM')
export const adaptFontSizePredefinedConfigForHeadingM = shrinking('HeadingM', 'HeadingS')
