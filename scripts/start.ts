import {SAMPLE_ACCOUNTS} from '../stand/accounts'
import {builtOrStop} from './builtOrStop'
import {startStandOrStop} from './standOrStop'
import {buildWebApp} from './webApp'

/** The app and its marketplace on one address. */
async function start() {
  const stand = await startStandOrStop()
  console.log('Building the app, about 20 seconds…')
  await builtOrStop('app', buildWebApp())

  const {name} = SAMPLE_ACCOUNTS.marina
  console.log(`
The app, signed in as ${name}:
${stand.url}/?authToken=${stand.signIn('marina')}

Ctrl+C ends it.`)
}

start()
