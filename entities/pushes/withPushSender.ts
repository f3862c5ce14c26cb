import {LogTags} from '@vandro/ke-logger'
import {afterFirstScreen} from '@vandro/rke-navigation/afterFirstScreen'
import {warnOf} from './pushLog'

/**
 * The door to the push-sender service: `withPushSender(({pushAddTag}) => pushAddTag(name))`. Its code and its
 * requests come after the first screen. Never fails.
 */
export async function withPushSender(act: (sender: typeof import('./sender')) => void | Promise<void>) {
  await afterFirstScreen()
  await import('./sender').then(act).catch(warnOf(`${LogTags.Notifications} withPushSender: failed`))
}
