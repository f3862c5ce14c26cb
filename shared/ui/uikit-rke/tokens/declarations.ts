// No screen reaches this: the styles that components take are in `styles/Typography`.
import {type FontSpec, Tokens} from './Tokens'

const {title, headline, button, body, caption, weight} = Tokens.font

/** A phone knows none of the families of the font stack. */
export function getPlatformFontFamily(family: string) {
  return typeof window !== 'undefined' && window.document ? `font-family: ${family};` : ''
}

function declare(spec: FontSpec, fontWeight: string) {
  return `${getPlatformFontFamily(spec.fontFamily)}
    font-size: ${spec.fontSize};
    line-height: ${spec.lineHeight};
    letter-spacing: ${spec.letterSpacing};
    font-weight: ${fontWeight};`
}

const bold = (spec: FontSpec) => ({bold: declare(spec, weight.bold)})
const medium = (spec: FontSpec) => ({medium: declare(spec, weight.medium)})
const mediumAndRegular = (spec: FontSpec) => ({...medium(spec), regular: declare(spec, weight.regular)})
const everyWeight = (spec: FontSpec) => ({...bold(spec), ...mediumAndRegular(spec)})

/** CSS texts. */
export const Typography = {
  title: {xl: bold(title.xl), l: bold(title.l), m: bold(title.m), s: bold(title.s)},
  headline: {l: mediumAndRegular(headline.l), m: mediumAndRegular(headline.m)},
  button: {l: medium(button.l), m: medium(button.m), s: medium(button.s)},
  body: {m: everyWeight(body.m), l: everyWeight(body.l)},
  caption: {l: mediumAndRegular(caption.l), m: mediumAndRegular(caption.m), s: bold(caption.s)},
}

export const AbsoluteFillObject = `position: absolute;
top: 0;
right: 0;
bottom: 0;
left: 0;`
