/*
 * Passes reads, writes and removals of the token on to one replaceable service. Until a service is
 * set, or after setNativeTokenService is called with nothing, reads give null and the other two do
 * nothing.
 */
import {noop} from '@vandro/utils'

/** Whoever keeps the token for the network: in the app, `AuthTokenService`. */
export interface NativeTokenService {
  getNativeToken(): string | null | Promise<string | null>
  setNativeToken(token: string): unknown
  deleteNativeToken(): unknown
}

const NO_SERVICE: NativeTokenService = {
  getNativeToken: () => null,
  setNativeToken: noop,
  deleteNativeToken: noop,
}

let service = NO_SERVICE

export function setNativeTokenService(given = NO_SERVICE) {
  service = given
}

/**
 * Being async, it gives a promise even when the service answers at once, and an error thrown by
 * the service becomes a rejection.
 */
export const getToken = async () => service.getNativeToken()

export async function setToken(token: string) {
  await service.setNativeToken(token)
}

export async function deleteToken() {
  await service.deleteNativeToken()
}
