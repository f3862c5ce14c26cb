/*
 * Sets up an analytics service for the tree under test and makes it the current one while the
 * component mounts. The service takes its logger from the registry at that moment, hence the need
 * for a logger provider earlier in the tree.
 */
import {getClientLoggerInstance} from '@vandro/ke-logger/registry'
import {errorMessageOf} from '@vandro/ke-logger/serializeError'
import {type ReactNode, useLayoutEffect} from 'react'
import {ANALYTICS_DB_NAME, SCHEMA_VERSION, TEST_ANALYTICS} from './constants'
import {createAnalyticsService} from './createAnalyticsService'
import {setAnalytics} from './currentAnalytics'

const issuer = {app_name: 'test_app', config_version: SCHEMA_VERSION, platform: 'test_platform'}

/** Gives a test a current service whose failures are thrown. A `LoggersTestProvider` must be laid out before it. */
export function AnalyticsTestProvider({children}: {children?: ReactNode}) {
  // Layout effects run before passive ones, so a child's `useEffect` already finds the service.
  useLayoutEffect(() => {
    const service = createAnalyticsService(ANALYTICS_DB_NAME, {
      issuerFetcher: async () => ({issuer}),
      callbacks: {
        onError(error) {
          throw new Error(`Error at test analytics: ${errorMessageOf(error)}`)
        },
      },
    })
    service.init(getClientLoggerInstance())
    setAnalytics(TEST_ANALYTICS, service)
    return service.destroy
  }, [])
  return children
}
