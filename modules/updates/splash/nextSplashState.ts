import type {UpdatesState} from '~/platform/updates/contract'

export type SplashState = 'white' | 'loading' | 'finishing' | 'hidden'

/** "hidden" is final. `isWaitInVain`: the client is off or could not be asked, so "white" would never end. */
export function nextSplashState(
  shown: SplashState,
  client: UpdatesState,
  isWaitInVain: boolean,
): SplashState {
  if (shown === 'hidden') return shown
  const next = askedBy(client) ?? shown
  return next === 'white' && isWaitInVain ? 'hidden' : next
}

function askedBy(client: UpdatesState): SplashState | undefined {
  if (client.isChecking || !client.lastCheck) return 'white'
  if (!client.available?.isMandatory || client.checkError || client.downloadError) return 'hidden'
  if (client.isDownloading) return 'loading'
  return client.isPending ? 'finishing' : undefined
}
