import {SAMPLE_ACCOUNTS} from '../stand/accounts'
import {startStandOrStop} from './standOrStop'
import {stop} from './stop'
import {buildWebApp} from './webApp'

/** The app and its marketplace on one address. */
async function start() {
  const stand = await startStandOrStop()
  console.log('Building the app, about 20 seconds…')
  const build = await buildWebApp()
  if (!build.ok) stop(`The app can't be built:\n${build.output}`)

  const {name} = SAMPLE_ACCOUNTS.marina
  console.log(`
The app, signed in as ${name}:
${stand.url}/?authToken=${stand.signIn('marina')}

Ctrl+C ends it.`)
}

start()
