const fontFamily =
  "-apple-system, BlinkMacSystemFont, 'Segoe UI', Roboto, Helvetica, Arial, sans-serif, 'Apple Color Emoji', 'Segoe UI Emoji', 'Segoe UI Symbol'"

const spec = (fontSize: string, lineHeight: string, letterSpacing: string) => ({
  fontFamily,
  fontSize,
  lineHeight,
  letterSpacing,
})

export type FontSpec = ReturnType<typeof spec>

const font = {
  body: {l: spec('17px', '24px', '-0.04px'), m: spec('15px', '20px', '0.15px')},
  button: {
    l: spec('18px', '24px', '0.24px'),
    m: spec('16px', '20px', '0.16px'),
    s: spec('15px', '20px', '0.16px'),
  },
  caption: {
    l: spec('14px', '16px', '0.12px'),
    m: spec('12px', '16px', '0.2px'),
    s: spec('10px', '16px', '-0.2px'),
  },
  headline: {l: spec('18px', '24px', '-0.16px'), m: spec('16px', '20px', '0')},
  title: {
    xl: spec('32px', '40px', '0.08px'),
    l: spec('24px', '28px', '0.08px'),
    m: spec('20px', '24px', '0.16px'),
    s: spec('16px', '20px', '0.15px'),
  },
  weight: {bold: 'bold', medium: '500', regular: 'normal'},
} as const

const color = {
  black: '#000',
  blue100: '#E6EBFF',
  blue300: '#A9BAFD',
  blue500: '#617EF8',
  error100: '#FFEDF0',
  error300: '#F54A63',
  error500: '#FA2A48',
  g100: '#ffffff',
  g200: '#F4F5FB',
  g250: '#E8E8F4',
  g280: '#dde0eb',
  g300: '#C9C9DD',
  g400: '#A9A9C1',
  g450: '#838398',
  g500: '#181818',
  zelkoBrand: '#E72541',
  purple100: '#F7E5FF',
  purple300: '#D697F3',
  purple500: '#A947D7',
  success100: '#D6FAEB',
  success300: '#66D8A2',
  success500: '#1BB577',
  tempDark: '#444751',
  warning100: '#FFF5E4',
  warning300: '#FFD176',
  warning500: '#FFAD0B',
  blackAlpha4: 'rgba(20,28,37,0.04)',
  blackAlpha8: 'rgba(20,28,37,0.08)',
  blackAlpha12: 'rgba(20,28,37,0.12)',
  blackAlpha24: 'rgba(20,28,37,0.24)',
  blackAlpha32: 'rgba(20,28,37,0.32)',
  blackAlpha40: 'rgba(20,28,37,0.40)',
  blackAlpha48: 'rgba(20,28,37,0.48)',
  blackAlpha60: 'rgba(20,28,37,0.60)',
  blackAlpha72: 'rgba(20,28,37,0.72)',
  blackAlpha84: 'rgba(20,28,37,0.84)',
  whiteAlpha4: 'rgba(255,255,255,0.04)',
  whiteAlpha8: 'rgba(255,255,255,0.08)',
  whiteAlpha12: 'rgba(255,255,255,0.12)',
  whiteAlpha24: 'rgba(255,255,255,0.24)',
  whiteAlpha32: 'rgba(255,255,255,0.32)',
  whiteAlpha40: 'rgba(255,255,255,0.40)',
  whiteAlpha48: 'rgba(255,255,255,0.48)',
  whiteAlpha60: 'rgba(255,255,255,0.60)',
  whiteAlpha72: 'rgba(255,255,255,0.72)',
  whiteAlpha84: 'rgba(255,255,255,0.84)',
} as const

/** In the form of CSS values. `g250` and `zelkoBrand` are not the colours of these names in `COLORS`. */
export const Tokens = {font, color}
