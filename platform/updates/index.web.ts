import type {Phone} from '../phone/contract'
import {keep, kept} from '../phone/kept'
import {createListeners} from '../phone/listeners'
import {recordCall} from '../recorder'
import type {Launch, Update, Updates, UpdatesState} from './contract'

/** What a test sets. All of it holds for the next loads of the page too. */
type UpdateServer = {
  /** The update that the server offers. */
  available?: Update | null
  /** Texts of failures. */
  checkError?: string | null
  downloadError?: string | null
  parameterError?: string | null
  reloadError?: string | null
  /** In milliseconds, like the next. */
  checkTime?: number
  downloadTime?: number
  /** How the next load was launched. */
  launch?: Partial<Launch>
}

const server = () => kept<UpdateServer>('updates', {})

/** Read while the script loads: an update that is downloaded later runs from the next load on. */
const launch: Launch = {
  isEnabled: true,
  updateId: '5b0e7c1a-1f0d-4a57-9c35-0d6a1e2f8b94',
  runtimeVersion: '1.150.0',
  channel: 'production',
  isEmbedded: true,
  isEmergency: false,
  emergencyReason: null,
  ...server().launch,
}

const offered = () => {
  const {available} = server()
  return available && available.id !== launch.updateId ? available : undefined
}

function isUneventful() {
  const {checkTime, checkError, parameterError} = server()
  return launch.isEnabled && !offered() && !checkTime && !checkError && !parameterError
}

/** A client that is off refuses every question. */
function refuse(failure?: string | null) {
  if (!launch.isEnabled) throw new Error('Updates are switched off')
  if (failure) throw new Error(failure)
}

const listeners = createListeners<void>()
let state: UpdatesState | undefined

/** With nothing to find, the first check counts as finished, because start-up waits for it. */
function currentState() {
  state ??= {
    isChecking: false,
    isDownloading: false,
    isPending: false,
    lastCheck: isUneventful() ? new Date() : undefined,
  }
  return state
}

function change(changes: Partial<UpdatesState>) {
  state = {...currentState(), ...changes}
  listeners.tellAll()
}

export const updates: Updates = {
  launch: () => launch,
  async setExtraParameter(key, value) {
    recordCall('updates', 'setExtraParameter', key, value)
    refuse(server().parameterError)
  },
  async check() {
    refuse()
    change({isChecking: true, checkError: undefined})
    const {checkTime, checkError} = server()
    await (checkTime ? new Promise(resolve => setTimeout(resolve, checkTime)) : undefined)
    const error = checkError ? new Error(checkError) : undefined
    const available = error ? undefined : offered()
    change({isChecking: false, checkError: error, available, lastCheck: new Date()})
    if (error) throw error
    return available ? 'available' : 'none'
  },
  async fetch() {
    refuse()
    const update = offered()
    if (!update) return {isNew: false}
    change({isDownloading: true, downloadError: undefined})
    await new Promise(resolve => setTimeout(resolve, server().downloadTime))
    const {downloadError} = server()
    if (downloadError) {
      const error = new Error(downloadError)
      change({isDownloading: false, downloadError: error})
      throw error
    }
    keep('updates', {...server(), launch: {updateId: update.id, isEmbedded: false}})
    change({isDownloading: false, isPending: true, downloaded: update})
    return {isNew: true}
  },
  async reload() {
    recordCall('updates', 'reload')
    refuse(server().reloadError)
    location.reload()
  },
  state: currentState,
  onChange: listener => ({remove: listeners.add(listener)}),
}

export const updatesHand: Pick<Phone, 'updates'> = {
  updates(values: UpdateServer) {
    keep('updates', {...server(), ...values})
  },
}
