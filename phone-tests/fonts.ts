import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import type {DrawnView} from './startPhone'

const {expo: appSettings} = require('../app.json')

interface Font {
  fontFamily?: string
  fontWeight?: string
  fontStyle?: string
}

/** A family that is given to Android as a whole has every face. Of a mere file it finds only the face of its name. */
function builtFonts() {
  const [, {fonts = [], android}] = appSettings.plugins.find(([name]: string[]) => name === 'expo-font')
  const families: {fontFamily: string}[] = android?.fonts ?? []
  const files = fonts.flatMap((folder: string) => readdirSync(join(__dirname, '..', folder)))
  return {families: families.map(({fontFamily}) => fontFamily), files}
}

/** The stories SDK brings it. */
const OF_STORIES = 'InternalSecondaryFont'

const {families, files} = builtFonts()

function isBuilt({fontFamily, fontWeight, fontStyle}: Font) {
  if (!fontFamily || [OF_STORIES, ...families].includes(fontFamily)) return true
  const bold = fontWeight === 'bold' || Number(fontWeight) >= 700 ? '_bold' : ''
  const italic = fontStyle === 'italic' ? '_italic' : ''
  return files.includes(`${fontFamily}${bold}${italic}.ttf`)
}

/** Android draws them in a font of its own. A text inside another takes from it what it doesn't say itself. */
export function textsInOtherFonts(views: DrawnView[], outer: Font = {}): string[] {
  return views.flatMap(({name, props, children}) => {
    const {fontFamily, fontWeight, fontStyle}: Font = {...outer, ...props}
    const font = /Text/.test(name) ? {fontFamily, fontWeight, fontStyle} : {}
    const raw = children.filter(child => child.name === 'RCTRawText')
    const texts = isBuilt(font) ? [] : raw.map(({props}) => `"${props?.text}" has no ${JSON.stringify(font)}`)
    return [...texts, ...textsInOtherFonts(children, font)]
  })
}
