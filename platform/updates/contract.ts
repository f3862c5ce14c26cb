/** The client that replaces the app's script without the store. */
export interface Updates {
  /** Holds for the whole run. */
  launch(): Launch
  /** Goes to the update server with each question. */
  setExtraParameter(key: string, value: string): Promise<void>
  check(): Promise<UpdateCheck>
  /** Downloads the available update. It runs from the next launch on. */
  fetch(): Promise<{isNew: boolean}>
  /** Launches the downloaded update at once. */
  reload(): Promise<void>
  /** Components read it by `useUpdates`. */
  state(): UpdatesState
  onChange(listener: () => void): {remove(): void}
}

/** "refused": the server has an update, but not one for this installation. */
type UpdateCheck = 'available' | 'none' | 'refused'

export interface Launch {
  /** False in development builds and in those without an update server, where every question fails. */
  isEnabled: boolean
  updateId: string | null
  runtimeVersion: string | null
  channel: string | null
  /** The script that came with the installed app runs. */
  isEmbedded: boolean
  /** It runs because the update failed to start. */
  isEmergency: boolean
  emergencyReason: string | null
}

export interface UpdatesState {
  isChecking: boolean
  isDownloading: boolean
  /** A downloaded update waits for the next launch. */
  isPending: boolean
  available?: Update
  downloaded?: Update
  checkError?: Error
  downloadError?: Error
  /** Absent until a check has finished in this run. */
  lastCheck?: Date
}

export interface Update {
  id: string
  /** Must be installed before the app is used. */
  isMandatory: boolean
  /** The release's number on the update server. */
  releaseId?: number | string
}
