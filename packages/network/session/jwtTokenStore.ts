import {getJwtTokenObject, type JwtTokenObject, noop} from '@vandro/utils'
import {keyValueStore} from '~/platform/keyValueStore'
import {secureStore} from '~/platform/secureStore'
import {createTurns} from '~/platform/turns'
import {noteSessionChange, noteSignIn} from './watchSession'

export const STORAGE_JWT_TOKEN = 'STORAGE_JWT_TOKEN'

/**
 * The iOS keychain outlives the app, the key-value store doesn't. A record without this mark was left by an earlier
 * installation, perhaps another person's.
 */
const INSTALLATION_MARK = 'STORAGE_JWT_TOKEN_IS_OURS'

/** Where earlier versions kept the session in the key-value store, readable. */
const READABLE_KEYS = [STORAGE_JWT_TOKEN, 'STORAGE_TOKEN']

/** Absent until the first read, write or removal; from then on memory alone answers. */
let held: {record: JwtTokenObject | null} | undefined

/** The store's steps run one after another, so that a slow write can't undo the removal that followed it. */
const inTurn = createTurns()

/** A store that can't be read gives null, and is asked again the next time: a locked phone is no log-out. */
export async function getJwtToken(): Promise<JwtTokenObject | null> {
  if (!held) await inTurn(load).catch(noop)
  return held?.record ?? null
}

export function saveJwtToken(record: JwtTokenObject) {
  if (held?.record === null) noteSignIn()
  held = {record}
  return inTurn(async () => {
    await secureStore.set(STORAGE_JWT_TOKEN, JSON.stringify(record))
    await keyValueStore.setItem(INSTALLATION_MARK, 'true')
  })
}

/** Never fails. Either removal alone keeps the session from coming back at the next start. */
export async function removeJwtToken() {
  if (held?.record !== null) noteSessionChange()
  held = {record: null}
  await inTurn(() =>
    Promise.allSettled([
      secureStore.delete(STORAGE_JWT_TOKEN),
      ...[INSTALLATION_MARK, ...READABLE_KEYS].map(key => keyValueStore.removeItem(key)),
    ]),
  )
}

/** Once, at the first start of a version that encrypts the session: nobody has to sign in again for it. */
async function encryptReadableSession() {
  const [text, mark] = await Promise.all(
    [STORAGE_JWT_TOKEN, INSTALLATION_MARK].map(key => keyValueStore.getItem(key)),
  )
  if (text && !mark) {
    await secureStore.set(STORAGE_JWT_TOKEN, text)
    await keyValueStore.setItem(INSTALLATION_MARK, 'true')
  }
  await Promise.all(READABLE_KEYS.map(key => keyValueStore.removeItem(key)))
}

async function load() {
  if (held) return
  await encryptReadableSession()
  const [mark, text] = await Promise.all([
    keyValueStore.getItem(INSTALLATION_MARK),
    secureStore.get(STORAGE_JWT_TOKEN),
  ])
  if (text && !mark) await secureStore.delete(STORAGE_JWT_TOKEN)
  // A write or a removal that came meanwhile is newer than what was read.
  held ??= {record: text && mark ? recordOf(text) : null}
}

function recordOf(text: string) {
  const {token}: {token?: unknown} = JSON.parse(text)
  return typeof token === 'string' ? getJwtTokenObject(token) : null
}
