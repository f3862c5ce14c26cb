import type {DrawnView} from './startPhone'

const {expo: appSettings} = require('../app.json')

const [, {android}] = appSettings.plugins.find(([name]: string[]) => name === 'expo-font')

/** The families that Android has as a whole, and so can also draw bold and slanted. */
const BUILT_IN: string[] = android.fonts.map(({fontFamily}: {fontFamily: string}) => fontFamily)

/** The stories SDK brings it. */
const OF_STORIES = 'InternalSecondaryFont'

/** Android draws them in a font of its own. A text inside another takes from it what it doesn't say itself. */
export function textsInOtherFonts(views: DrawnView[], outerFamily?: unknown): string[] {
  return views.flatMap(({name, props, children}) => {
    const family = /Text/.test(name) ? (props?.fontFamily ?? outerFamily) : undefined
    const raw = children.filter(child => child.name === 'RCTRawText')
    const isKnown = !family || [OF_STORIES, ...BUILT_IN].includes(String(family))
    const texts = isKnown ? [] : raw.map(({props}) => `"${props?.text}" has no font ${family}`)
    return [...texts, ...textsInOtherFonts(children, family)]
  })
}
