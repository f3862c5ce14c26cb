/*
 * Compares the font families with the files on disk and lists those without one. `fontsM` is
 * enough, since `fontsS` uses the same faces.
 */
import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import {fontsM} from './fonts'
import {getFonts} from './oldFonts'

test('every family of the type scales has a file of its name, by which Android finds it', () => {
  const families = [...getFonts().android, ...Object.values(fontsM).map(style => style.fontFamily)]
  const files = readdirSync(join(__dirname, '../../../../platform/fonts/files'))
  expect(families.filter(family => !files.includes(`${family}.ttf`))).toEqual([])
})
