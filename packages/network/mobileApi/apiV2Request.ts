/*
 * Builds the multipart POST of one mobile API call: a JSON part named `request` with meta and
 * data, then the file's part if there is one. A given `url` spares the look-up of the server
 * config.
 */
import {APP_NAME} from '@vandro/ke-common/constants/appConstants'
import {APP_VER} from '@vandro/ke-common/release/versions'
import {isTestEnv} from '@vandro/utils'
import {appendFile} from '~/platform/http'
import {os} from '~/platform/os'
import {updates} from '~/platform/updates'
import {getServerConfig} from '../config/serverConfig'
import type {ApiV2File, ApiV2Meta} from './apiV2Types'

/** A call of the mobile API, ready to be sent and still without the session. */
export async function buildApiV2Request(method: string, data: object, file?: ApiV2File | null, url?: string) {
  // The headers name no Content-Type, because fetch writes the multipart one with its boundary.
  const body = new FormData()
  body.append('request', JSON.stringify({meta: metaOf(method), data}))
  if (file) await appendFile(body, file.key, file.data)
  return {
    url: url ?? (await getServerConfig()).MKE_API_V2,
    method: 'POST',
    headers: {Accept: 'application/json'},
    body,
  }
}

/**
 * Gathered anew for each call; under test `ui_type` and `ui_os` are both "test".
 */
function metaOf(method: string): ApiV2Meta {
  const {updateId, runtimeVersion} = updates.launch()
  return {
    method,
    store_src: os.select({android: 'googleplay', ios: ''}),
    ui_type: isTestEnv ? 'test' : os.name.toUpperCase(),
    ui_app: APP_NAME,
    ui_ver: APP_VER,
    ui_os: isTestEnv ? 'test' : os.version,
    codepush_version: updateId,
    native_version: runtimeVersion,
  }
}
