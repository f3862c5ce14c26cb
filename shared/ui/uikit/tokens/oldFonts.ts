/*
 * Builds the older type scale for each platform: `scaleM` puts a platform's faces into one table
 * of sizes, and `scaleS` derives the small scale by moving headings down. The small scales add no
 * sizes of their own, so a change to a medium heading can show on small screens too.
 */
import {type FontFace, HEADING_FAMILY, sized} from './fontStyle'

interface Faces extends Record<'heading' | 'regular' | 'medium' | 'semiBold', FontFace> {
  bodySpacing: number
}

/**
 * One family serves all body text here, and the weight tells the styles apart; on Android each
 * weight has a family of its own.
 */
const IOS: Faces = {
  heading: {fontFamily: HEADING_FAMILY, fontWeight: 'normal'},
  regular: {fontFamily: 'System', fontWeight: 'normal'},
  medium: {fontFamily: 'System', fontWeight: '500'},
  semiBold: {fontFamily: 'System', fontWeight: '600'},
  bodySpacing: -0.32,
}

const ANDROID: Faces = {
  heading: {fontFamily: HEADING_FAMILY},
  regular: {fontFamily: 'Inter-Regular'},
  medium: {fontFamily: 'Inter-Medium', fontWeight: '500'},
  semiBold: {fontFamily: 'Inter-SemiBold'},
  bodySpacing: -0.16,
}

/**
 * `bodySpacing` reaches the body styles alone; headings carry their own spacing.
 */
const scaleM = ({heading, regular, medium, semiBold, bodySpacing}: Faces) => ({
  HeadingXL: sized(heading, 40, 44, -0.16),
  HeadingL: sized(heading, 36, 40, -0.16),
  HeadingM: sized(heading, 28, 32, -0.16),
  HeadingS: sized(heading, 22, 26, 0),
  HeadingXS: sized(heading, 17, 22, 0),
  HeadingXXS: sized(heading, 15, 20, 0),
  BodyXLSemiBold: sized(semiBold, 19, 24, bodySpacing),
  BodyXL: sized(regular, 19, 24, bodySpacing),
  BodyLSemiBold: sized(semiBold, 17, 24, bodySpacing),
  BodyL: sized(regular, 17, 24, bodySpacing),
  BodyMSemiBold: sized(semiBold, 15, 22, bodySpacing),
  BodyM: sized(regular, 15, 22, bodySpacing),
  BodyMCompactSemiBold: sized(semiBold, 15, 20, bodySpacing),
  BodyMCompact: sized(regular, 15, 20, bodySpacing),
  BodySSemiBold: sized(semiBold, 13, 16, bodySpacing),
  BodyS: sized(regular, 13, 16, bodySpacing),
  BodyXS: sized(regular, 11, 14, bodySpacing),
  BodyXSMedium: sized(medium, 11, 14, bodySpacing),
})

/**
 * Derived from the table, so a style added to `scaleM` becomes a valid name by itself.
 */
export type OldFonts = ReturnType<typeof scaleM>

export type OldFontName = keyof OldFonts

/** On a small screen the large headings each go one step down. */
const scaleS = (m: OldFonts): OldFonts => ({
  ...m,
  HeadingXL: m.HeadingL,
  HeadingL: m.HeadingM,
  HeadingM: m.HeadingS,
  HeadingS: m.HeadingXS,
})

/**
 * On a small Android screen `HeadingS` and `HeadingXS` are both 17/22; on iOS `HeadingXS` drops to
 * 15/20.
 */
const ios = scaleM(IOS)
const android = scaleM(ANDROID)

/** The older type scale: that of `Typography` and of the buttons. */
export const oldFonts = {
  // An iPhone's `HeadingXS` goes down as well.
  s: {ios: {...scaleS(ios), HeadingXS: ios.HeadingXXS}, android: scaleS(android)},
  m: {ios, android},
}

/**
 * The set removes repeats: iOS yields two families, Android four. The medium scales suffice, as
 * the small ones reuse their styles.
 */
const familiesOf = (scale: OldFonts) => [...new Set(Object.values(scale).map(style => style.fontFamily))]

/** The font families that a text renderer must know. */
export const getFonts = () => ({ios: familiesOf(ios), android: familiesOf(android)})
