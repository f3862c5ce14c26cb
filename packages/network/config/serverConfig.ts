/*
 * Builds the set of server addresses from the origins of the build, with a stored stand
 * configuration laid over them. The stored value goes through acceptStandConfig first, so an
 * endpoint it refuses falls back to the built-in address.
 */
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {STORAGE_QRCODE_CONFIG} from '@vandro/ke-common/storage/storageKeys'
import {getOrigins, getPushSenderSalt} from './buildSettings'
import {acceptStandConfig, type StandConfig} from './standConfig'
import {joinUrl} from './urls'

export type ServerConfig = ReturnType<typeof serverConfigOf>

/** Read anew at each call. Never fails: a stand configuration that can't be read counts as none. */
export async function getServerConfig(): Promise<ServerConfig> {
  return serverConfigOf(acceptStandConfig(await JsonStorage.getItem(STORAGE_QRCODE_CONFIG)))
}

export const getBuiltInServerConfig = () => serverConfigOf({})

function serverConfigOf(stand: StandConfig) {
  const {api, log, realtime, pushSender} = getOrigins()
  // Worked out before the rest because both graphql addresses hang on it, so a stand that moves
  // the gate moves them too. joinUrl drops slashes at its end, so a gate with or without one gives
  // the same address.
  const gate = stand.GATE_ENDPOINT ?? `${api}/warp/v2`
  return {
    MKE_API_V2: stand.MKE_API_V2 ?? `${api}/mobile/kedesk/v2/`,
    LOG_API: stand.LOG_API ?? `${log}/mobile/kedesk/log/`,
    LOG_API_V2: log,
    RTP_ENDPOINT: stand.RTP_ENDPOINT ?? `${realtime}/socket.io`,
    GATE_ENDPOINT: gate,
    WARP_GQL_API: joinUrl(gate, '/graphql'),
    UPLOAD_FILES_URL: joinUrl(gate, '/graphql'),
    PUSH_SENDER_GQL_API: `${pushSender}/api/pushsender/graphql`,
    PUSH_SENDER_EVENT_API: `${pushSender}/api/pushsender/event`,
    PUSH_SENDER_SALT: getPushSenderSalt(),
    PUSH_SENDER_API: `${pushSender}/api/pushsender`,
  }
}
