import {APP_NAME} from '@vandro/ke-common/constants/appConstants'
import {APP_VER} from '@vandro/ke-common/release/versions'
import type {FetcherContext} from '@vandro/ke-logger'
import {useLogerBaseFetcherQuery} from '@vandro/ke-logger/logerBaseFetcher.generated'
import {noop} from '@vandro/utils'
import {deviceInfo} from '~/platform/deviceInfo'
import {os} from '~/platform/os'
import {appSources} from '../appSources'
import {currentRouteName} from './currentRouteName'

/** The app and the phone. */
export async function appIdFetcher() {
  const platform = os.name.toUpperCase()
  const version = deviceInfo.systemVersion()
  const [userAgent, api] = await Promise.all([
    deviceInfo.userAgent(),
    os.name === 'android' ? deviceInfo.apiLevel().then(level => ` API: ${level}`) : '',
  ])
  const original = [
    `${platform}: ${version}${api}`,
    `${APP_NAME}: ${deviceInfo.nativeVersion()}`,
    `JS: ${APP_VER}`,
    `CodePush: v${deviceInfo.buildNumber()}`,
    `UserAgent: ${userAgent}`,
  ].join(' ')
  return {
    zelko: {client: {application: {type: platform, name: APP_NAME, version: APP_VER}}},
    user_agent: {
      device: {name: deviceInfo.modelId()},
      os: {name: deviceInfo.systemName(), version},
      original,
    },
  }
}

/** The specialist and the city. The city is asked for once, and again after `invalidateLoggerQueries`. */
export async function baseFetcher(context?: FetcherContext) {
  if (!context?.queryClient) throw new Error('No fetcher context')
  const id = appSources.getProfileId()
  const answer = await context.queryClient
    .fetchQuery({
      queryKey: useLogerBaseFetcherQuery.getKey(undefined),
      queryFn: useLogerBaseFetcherQuery.fetcher(undefined),
      staleTime: Number.POSITIVE_INFINITY,
      // No screen watches this answer, so the cache would forget it after some minutes.
      gcTime: Number.POSITIVE_INFINITY,
      // The record waits for it.
      retry: false,
    })
    .catch(noop)
  const city = answer?.geoIpInfo?.gity
  return {
    user: id ? {id, roles: ['Profile']} : null,
    geo: {name: city?._id, country: city?.uId},
    zelko: {prep: {id}},
  }
}

/** The screen. */
export const routeFetcher = async () => ({zelko: {page: {type: await currentRouteName()}}})
