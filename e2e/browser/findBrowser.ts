import {existsSync} from 'node:fs'
import {delimiter, join} from 'node:path'

const INSTALLED = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]
const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** A Chromium that needs no installing: the one that an npm package carries, or the one that this machine has. */
export async function findBrowser(): Promise<string> {
  if (process.env.BROWSER_PATH) return process.env.BROWSER_PATH
  if (process.platform === 'linux' && process.arch === 'x64') {
    const {default: packaged} = await import('@sparticuz/chromium')
    return packaged.executablePath()
  }
  const folders = (process.env.PATH ?? '').split(delimiter)
  const candidates = [...INSTALLED, ...folders.flatMap(folder => COMMANDS.map(name => join(folder, name)))]
  const found = candidates.find(existsSync)
  if (!found)
    throw new Error('No browser found: install Chrome, or name one with BROWSER_PATH=/path/to/chrome')
  return found
}
