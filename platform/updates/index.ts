/*
 * Answers the contract through expo-updates. Calls go on to the client, its reasons for finding no
 * update are folded into two words, and its state machine's context is turned into the app's own
 * state. Listening and reading belong together: the client announces a change, and the listener
 * then asks for the state anew.
 */
import * as Client from 'expo-updates'
import type {Updates, UpdatesState} from './contract'
import {updateOf} from './updateOf'

const stateOf = (context: Client.UpdatesNativeStateMachineContext): UpdatesState => ({
  isChecking: context.isChecking,
  isDownloading: context.isDownloading,
  isPending: context.isUpdatePending,
  available: updateOf(context.latestManifest),
  downloaded: updateOf(context.downloadedManifest),
  checkError: context.checkError,
  downloadError: context.downloadError,
  lastCheck: context.lastCheckForUpdateTime,
})

/** The same object until something changes, as its readers expect. */
let latest: {context: Client.UpdatesNativeStateMachineContext; state: UpdatesState} | undefined

export const updates: Updates = {
  launch: () => ({
    isEnabled: Client.isEnabled,
    updateId: Client.updateId,
    runtimeVersion: Client.runtimeVersion,
    channel: Client.channel,
    isEmbedded: Client.isEmbeddedLaunch,
    isEmergency: Client.isEmergencyLaunch,
    emergencyReason: Client.emergencyLaunchReason,
  }),
  setExtraParameter: Client.setExtraParamAsync,
  async check() {
    const {isAvailable, reason} = await Client.checkForUpdateAsync()
    if (isAvailable) return 'available'
    // A reason other than this one, or none at all, counts as a refusal.
    return reason === Client.UpdateCheckResultNotAvailableReason.NO_UPDATE_AVAILABLE_ON_SERVER
      ? 'none'
      : 'refused'
  },
  async fetch() {
    const {isNew} = await Client.fetchUpdateAsync()
    return {isNew}
  },
  reload: () => Client.reloadAsync(),
  state() {
    const context = Client.latestContext
    // React compares snapshots by identity: a state built afresh at each read would make
    // useSyncExternalStore render without end.
    if (latest?.context !== context) latest = {context, state: stateOf(context)}
    return latest.state
  },
  onChange: listener => Client.addUpdatesStateChangeListener(listener),
}
