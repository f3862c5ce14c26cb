/*
 * Does the work of a push that shows nothing: it confirms to the server that the push token still
 * works, and removes shown notifications that are out of date. Which of the two happens depends on
 * the fields the push carries, and one push may cause both or neither.
 */
import {APP_VER} from '@vandro/ke-common/release/versions'
import {LogTags} from '@vandro/ke-logger'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {pushes} from '~/platform/pushes'
import type {ParsedNotification} from '../payload/ParsedNotification'
import {warnOf} from '../pushLog'

/** Never fails. */
export async function handleSilentPush(push: ParsedNotification) {
  // Each job has a catch of its own, so the failure of one neither rejects the whole nor keeps the
  // caller from waiting for the other.
  await Promise.all([
    tryHealthCheckPushToken(push).catch(warnOf(`${LogTags.Notifications} tryHealthCheckPushToken: failed`)),
    tryCleanupNotificationCenter(push).catch(
      warnOf(`${LogTags.Notifications} tryCleanupNotificationCenter: failed`),
    ),
  ])
}

async function tryHealthCheckPushToken({push_token}: ParsedNotification) {
  // Without a session the call would be refused, and the refusal would reset the login screens.
  if (!push_token || !(await AuthTokenService.getAccessToken())) return
  await fetchKeApiV2('silentPushUpdate', {push_token, app_version: APP_VER})
}

async function tryCleanupNotificationCenter({intent, tag}: ParsedNotification) {
  if (!intent || !tag) return
  // Several notifications may share a tag, and all of them go: with "a", "b", "a" on the phone, a
  // push tagged "a" leaves only "b".
  const outdated = (await pushes.getPresented()).filter(shown => shown.tag === tag)
  await Promise.all(outdated.map(({identifier}) => pushes.dismiss(identifier)))
}
