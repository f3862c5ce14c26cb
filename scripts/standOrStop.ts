/*
 * Starts the local marketplace for the scripts that a person runs, and turns the usual failures of
 * opening a port into one sentence of advice.
 */
import {type StandSettings, startStand} from '../stand/startStand'
import {stop} from './stop'
import {WEB_APP} from './webApp'

/**
 * An empty PORT counts as unset too.
 */
const port = Number(process.env.PORT || 8080)
const host = process.env.HOST || undefined

const NOT_THIS_MACHINE = `The marketplace can't be reached at ${host}: set HOST to an address of this machine, or unset it`

/** What to do, by the code of the failure. */
const ADVICE: Record<string, string> = {
  EADDRINUSE: `Port ${port} is taken: end what runs there, or choose another, as in PORT=${port + 1}`,
  EACCES: `Port ${port} is not yours to open: choose a higher one, as in PORT=8080`,
  ERR_SOCKET_BAD_PORT: `"${process.env.PORT}" is no port: give a number up to 65535, as in PORT=8080`,
  EADDRNOTAVAIL: NOT_THIS_MACHINE,
  ENOTFOUND: NOT_THIS_MACHINE,
  EAI_AGAIN: NOT_THIS_MACHINE,
}

/** Starts the marketplace for a person: on PORT, seen from HOST. */
export async function startStandOrStop(settings: Pick<StandSettings, 'bundler'> = {}) {
  try {
    // The caller's settings come last, and so win.
    return await startStand({port, host, appFolder: WEB_APP, withLiveClients: true, ...settings})
  } catch (error) {
    const advice = error instanceof Error && 'code' in error && ADVICE[String(error.code)]
    // `stop` ends the process, so only a failure without advice is thrown on, with its stack.
    if (advice) stop(advice)
    throw error
  }
}
