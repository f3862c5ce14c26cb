import {secureStore} from '~/platform/secureStore'

const STORAGE_JWT_TOKEN = 'STORAGE_JWT_TOKEN'

/** Absent until the first read or write; from then on memory alone answers. */
let held: {token: string | null} | undefined

export async function getToken(): Promise<string | null> {
  if (held) return held.token
  const stored = await secureStore.get(STORAGE_JWT_TOKEN)
  // A write that ended while the store was read is newer than what was read.
  held ??= {token: stored}
  return held.token
}

export async function setToken(token: string) {
  held = {token}
  await secureStore.set(STORAGE_JWT_TOKEN, token)
}

export async function removeToken() {
  held = {token: null}
  await secureStore.delete(STORAGE_JWT_TOKEN)
}
