/*
 * Defines the newer type scale from four faces, each tied to sizes by `sized`. The small scale
 * starts as a copy of the medium one and replaces its three largest headlines.
 */
import {type FontFace, HEADING_FAMILY, sized} from './fontStyle'

const HEADLINE: FontFace = {fontFamily: HEADING_FAMILY}
const REGULAR: FontFace = {fontFamily: 'Inter-Regular', fontWeight: 'normal'}
const MEDIUM: FontFace = {fontFamily: 'Inter-Medium', fontWeight: '500'}
const SEMIBOLD: FontFace = {fontFamily: 'Inter-SemiBold', fontWeight: '600'}

/** The newer type scale. The two styles without a size are combined with a size of the caller's. */
export const fontsM = {
  headlineL: sized(HEADLINE, 32, 40, -0.24),
  headlineM: sized(HEADLINE, 28, 32, -0.16),
  headlineS: sized(HEADLINE, 22, 28, 0),
  headlineXS: sized(HEADLINE, 17, 22, 0),
  titleL: sized(SEMIBOLD, 17, 22, -0.28),
  titleM: sized(SEMIBOLD, 15, 20, -0.28),
  titleS: sized(SEMIBOLD, 13, 16, -0.28),
  controlL: sized(SEMIBOLD, 17, 22, 0),
  controlM: sized(SEMIBOLD, 15, 20, 0),
  controlS: sized(SEMIBOLD, 13, 16, 0),
  caption: sized(REGULAR, 12, 14, -0.2),
  captionSemibold: SEMIBOLD,
  bodyL: sized(REGULAR, 17, 22, -0.2),
  bodyLParagraph: sized(REGULAR, 17, 24, -0.2),
  bodyM: sized(REGULAR, 15, 20, -0.2),
  bodyMParagraph: sized(REGULAR, 15, 22, -0.2),
  bodyS: sized(REGULAR, 13, 16, -0.2),
  bodySemibold: MEDIUM,
}

/**
 * Whatever isn't listed is the very same style object as in `fontsM`. `headlineXS` stays at 17/22,
 * so here `headlineS` equals it in size and differs only in letter spacing. The type makes a name
 * added to one scale exist in both.
 */
export const fontsS: typeof fontsM = {
  ...fontsM,
  headlineL: sized(HEADLINE, 28, 32, -0.16),
  headlineM: sized(HEADLINE, 22, 28, -0.32),
  headlineS: sized(HEADLINE, 17, 22, -0.28),
}
