import {APP_VER} from '@vandro/ke-common/release/versions'
import {getServerConfig} from '@vandro/network/config/serverConfig'
import {keyValueStore} from '~/platform/keyValueStore'

/** Leaves the script's version and the servers' addresses, as plain texts, where the native part reads them. */
export async function configureNativeNetwork() {
  const {MKE_API_V2, GATE_ENDPOINT, PUSH_SENDER_API} = await getServerConfig()
  const texts = Object.entries({appVersion: APP_VER, MKE_API_V2, GATE_ENDPOINT, PUSH_SENDER_API})
  await Promise.all(texts.map(([key, text]) => keyValueStore.setItem(key, text)))
}
