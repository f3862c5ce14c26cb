import {type StandSettings, startStand} from '../stand/startStand'
import {stop} from './stop'
import {WEB_APP} from './webApp'

const port = Number(process.env.PORT ?? 8080)

/** Starts the marketplace for a person: on PORT, seen from HOST. */
export async function startStandOrStop(settings: Pick<StandSettings, 'bundler'> = {}) {
  try {
    return await startStand({port, host: process.env.HOST, appFolder: WEB_APP, ...settings})
  } catch (error) {
    if (error instanceof Error && 'code' in error && error.code === 'EADDRINUSE') {
      stop(`Port ${port} is taken: end what runs there, or choose another, as in PORT=${port + 1}`)
    }
    throw error
  }
}
