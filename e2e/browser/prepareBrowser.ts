import {existsSync} from 'node:fs'
import {join} from 'node:path'
import {stop} from '../../scripts/stop'
import {WEB_APP} from '../../scripts/webApp'
import {findBrowser} from './findBrowser'

/** Unpacks the browser once, before several tests look for it at the same time. */
export default function prepareBrowser() {
  const {BUNDLER_URL, WEB_APP_FOLDER = WEB_APP} = process.env
  if (!BUNDLER_URL && !existsSync(join(WEB_APP_FOLDER, 'index.html')))
    stop(
      'There is no build of the app to test: `npm test browser` makes one, and `npm test browser login` runs only the files of that name with it.',
    )
  return findBrowser()
}
