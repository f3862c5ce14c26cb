/*
 * Makes sure, before any test starts, that there is an app to load and a browser to load it in.
 * With BUNDLER_URL set it has the bundler make the app; otherwise it needs a built index.html, and
 * only warns when a source is newer than that. Either way it ends with the browser's path.
 */
import {existsSync, readdirSync, statSync} from 'node:fs'
import {join} from 'node:path'
import {ROOT} from '../../scripts/run'
import {stop} from '../../scripts/stop'
import {WEB_APP} from '../../scripts/webApp'
import {findBrowser} from './findBrowser'

const HOW_TO_BUILD =
  '`npm test browser` makes a new one, and `npm test browser login` runs only the files of that name with it.'

/** Unpacks the browser once, before several tests look for it at the same time. */
export default async function prepareBrowser() {
  const {BUNDLER_URL, WEB_APP_FOLDER = WEB_APP} = process.env
  if (BUNDLER_URL) await waitForBundle(BUNDLER_URL)
  else {
    const page = join(WEB_APP_FOLDER, 'index.html')
    if (!existsSync(page)) stop(`There is no build of the app to test: ${HOW_TO_BUILD}`)
    const change = changeSince(statSync(page).mtimeMs)
    if (change) console.warn(`The build is older than ${change}: ${HOW_TO_BUILD}`)
  }
  return findBrowser()
}

/** The bundler makes the app when it is first asked for, which takes longer than a test waits. */
async function waitForBundle(bundler: string) {
  const page = await fetch(bundler).catch(() =>
    stop(`Nothing answers at ${bundler}: start \`npm run dev\` first.`),
  )
  // The first quoted address with .bundle in it, query included, may be relative, hence the URL
  // made from both.
  const [script = ''] = /[^"]+\.bundle[^"]*/.exec(await page.text()) ?? []
  const bundle = await fetch(new URL(script, bundler))
  if (!bundle.ok) stop('The bundler cannot make the app: its own output says why.')
  await bundle.text()
}

const ROOMS = ['app', 'modules', 'entities', 'libs', 'shared', 'packages', 'platform', 'gateway']

/**
 * Gives the first newer path it meets, not the newest; names like a.test.ts or a.generated.ts
 * don't count.
 */
const changeSince = (time: number) =>
  ROOMS.flatMap(room =>
    readdirSync(join(ROOT, room), {recursive: true}).map(path => join(room, String(path))),
  ).find(
    path =>
      /(?<!\.(test|generated))\.(tsx?|graphql)$/.test(path) && statSync(join(ROOT, path)).mtimeMs > time,
  )
