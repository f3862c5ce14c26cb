import {builtOrStop} from './builtOrStop'
import {invitation} from './invitation'
import {startStandOrStop} from './standOrStop'
import {buildWebApp} from './webApp'

/** The app and its marketplace on one address. */
async function start() {
  // Before the build, so that a taken port is told of at once.
  const stand = await startStandOrStop()
  console.log('Building the app, about 20 seconds…')
  await builtOrStop('app', buildWebApp())

  console.log(`\n${invitation(stand.url)}\n\nCtrl+C ends it.`)
}

void start()
