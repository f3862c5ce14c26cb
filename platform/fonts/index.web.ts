import {Asset} from 'expo-asset'
import type {Fonts} from './contract'

const STYLE_ID = 'app-fonts'

const FILES: Record<string, number> = {
  'Inter-Regular': require('./files/Inter-Regular.ttf'),
  'Inter-Medium': require('./files/Inter-Medium.ttf'),
  'Inter-SemiBold': require('./files/Inter-SemiBold.ttf'),
  'ONY-FORMDigitalZELKO-Medium': require('./files/Inter-Medium.ttf'),
  // The titles of stories. On a phone it is the stories SDK's to bring.
  InternalSecondaryFont: require('./files/Inter-SemiBold.ttf'),
}

const SYSTEM_SANS = ['Roboto', 'Arial', 'Liberation Sans', 'DejaVu Sans', 'Open Sans']
  .map(name => `local("${name}")`)
  .join()

// The family carries the weight; a face that claims every weight is not made bolder by the browser.
const face = (family: string, source: string) =>
  `@font-face{font-family:"${family}";src:${source};font-weight:1 1000;font-display:swap}`

// A desktop browser rounds each letter's width to whole pixels, and narrow spaces vanish.
const SPACED_AS_ON_A_PHONE = 'html,button,input,textarea{text-rendering:geometricPrecision}'

export const fonts: Fonts = {
  register() {
    if (document.getElementById(STYLE_ID)) return
    const style = document.createElement('style')
    style.id = STYLE_ID
    // The later face wins. The earlier one draws while that loads, and whatever it lacks, in place of a serif font.
    style.textContent = Object.entries(FILES)
      .map(
        ([family, file]) => face(family, SYSTEM_SANS) + face(family, `url("${Asset.fromModule(file).uri}")`),
      )
      .concat(SPACED_AS_ON_A_PHONE)
      .join('')
    document.head.append(style)
  },
}
