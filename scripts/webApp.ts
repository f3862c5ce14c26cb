import {join} from 'node:path'
import {ROOT, run} from './run'
import {SHARED_KEYS} from './sharedKeys'

const OUTPUT = 'dist/web'

export const WEB_APP = join(ROOT, OUTPUT)

/** In a browser the app is there to be tried and tested: hence always with the hand that holds the phone. */
export const WEB_SETTINGS = {
  EXPO_PUBLIC_TEST_BUILD: '1',
  // The page's own origin, whichever servers a build for phones is given on this machine.
  EXPO_PUBLIC_API_ORIGIN: '',
  EXPO_PUBLIC_LOG_ORIGIN: '',
  EXPO_PUBLIC_REALTIME_ORIGIN: '',
  EXPO_PUBLIC_PUSH_SENDER_ORIGIN: '',
  EXPO_PUBLIC_SITE_ORIGIN: '',
  EXPO_PUBLIC_HELP_SITE_ORIGIN: '',
  EXPO_PUBLIC_MAP_SITE_ORIGIN: '',
  EXPO_PUBLIC_CDN_ORIGIN: '',
  EXPO_PUBLIC_APP_STORE_URL: '',
  EXPO_PUBLIC_GOOGLE_PLAY_URL: '',
  ...SHARED_KEYS,
}

/** The folder is named from the project's root. */
export const buildWebApp = (folder = OUTPUT) =>
  run(`expo export --platform web --output-dir ${folder}`, WEB_SETTINGS)
