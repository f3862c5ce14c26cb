import {spawnSync} from 'node:child_process'
import {existsSync} from 'node:fs'
import {delimiter, join} from 'node:path'
import {stop} from '../../scripts/stop'

const INSTALLED = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]
const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** A Chromium that needs no installing: the one that an npm package carries, or the one that this machine has. */
export async function findBrowser(): Promise<string> {
  const {BROWSER_PATH, PATH = ''} = process.env
  if (!BROWSER_PATH && process.platform === 'linux' && process.arch === 'x64') return packagedBrowser()

  const inPath = PATH.split(delimiter).flatMap(folder => COMMANDS.map(name => join(folder, name)))
  const found = (BROWSER_PATH ? [BROWSER_PATH] : [...INSTALLED, ...inPath]).find(existsSync)
  return found ?? stop('No browser found: install Chrome, or name one with BROWSER_PATH=/path/to/chrome')
}

async function packagedBrowser() {
  // The package brings the few libraries that a bare machine lacks only where it takes that machine for a cloud function.
  if (!hasLibraries()) process.env.AWS_LAMBDA_JS_RUNTIME = 'nodejs20.x'
  const {default: packaged} = await import('@sparticuz/chromium')
  return packaged.executablePath()
}

const hasLibraries = () => String(spawnSync('/sbin/ldconfig', ['-p']).stdout).includes('libnss3.so')
