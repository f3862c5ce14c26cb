import type {StandConfig} from '@vandro/network/config/standConfig'

const HOST = process.env.EXPO_PUBLIC_DAILY_STAND_HOST || 'daily.zelko.example'

export const DAILY_STAND_NAME = process.env.EXPO_PUBLIC_DAILY_STAND_NAME || 'daily'

/** Its two hosts must be among those that the build trusts. */
export const DAILY_STAND: Required<StandConfig> = {
  MKE_API_V2: `https://${HOST}/api/kedesk/index_v2.php`,
  LOG_API: `https://${HOST}/api/kedesk/index_v2.php`,
  GATE_ENDPOINT: `https://${HOST}/warp/v2/`,
  RTP_ENDPOINT: `https://online.${HOST}/socket.io`,
}

/** Shows the QR code of each stand. */
export const STAND_TOOLS_URL = process.env.EXPO_PUBLIC_STAND_TOOLS_URL || 'https://stands.zelko.example'
