import {SAMPLE_ACCOUNTS} from '../stand/accounts'
import {type StandSettings, startStand} from '../stand/startStand'
import {stop} from './stop'
import {buildWebApp, WEB_APP} from './webApp'

const port = Number(process.env.PORT ?? 8080)

async function start() {
  const stand = await startStandOrStop({port, host: process.env.HOST, appFolder: WEB_APP})
  console.log('Building the app, about 20 seconds…')
  const build = await buildWebApp()
  if (!build.ok) stop(`The app can't be built:\n${build.output}`)

  const {name, phone} = SAMPLE_ACCOUNTS.marina
  console.log(`
The app and its marketplace:  ${stand.url}
Signed in as ${name}:  ${stand.url}/?authToken=${stand.signIn('marina')}
To sign in by yourself:  +${phone}, code 1234
Ctrl+C ends both.`)
}

async function startStandOrStop(settings: StandSettings) {
  try {
    return await startStand(settings)
  } catch (error) {
    if (error instanceof Error && 'code' in error && error.code === 'EADDRINUSE') {
      stop(`Port ${port} is taken: end what runs there, or choose another with PORT=${port + 1} npm start`)
    }
    throw error
  }
}

start()
