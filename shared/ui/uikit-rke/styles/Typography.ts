import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'

const fonts = TOKENS.oldFonts.m

/** Text styles by group, size and weight. They are the same on small screens as on others. */
export const Typography = {
  title: {
    xl: {bold: fonts.HeadingXL},
    l: {bold: fonts.HeadingM},
    m: {bold: fonts.HeadingS},
    s: {bold: fonts.HeadingXS},
  },
  headline: {
    l: {medium: fonts.HeadingXS, regular: fonts.HeadingXS},
    m: {medium: fonts.HeadingXXS, regular: fonts.HeadingXXS},
  },
  button: {
    l: {medium: fonts.HeadingXS},
    m: {medium: fonts.HeadingXS},
    s: {medium: fonts.HeadingXXS},
  },
  body: {
    m: {bold: fonts.BodyMCompactSemiBold, medium: fonts.BodyMCompactSemiBold, regular: fonts.BodyMCompact},
    l: {bold: fonts.BodyLSemiBold, medium: fonts.BodyLSemiBold, regular: fonts.BodyL},
  },
  caption: {
    l: {medium: fonts.BodySSemiBold, regular: fonts.BodyS},
    m: {medium: fonts.BodySSemiBold, regular: fonts.BodyS},
    xs: {regular: fonts.BodyXS},
  },
}
