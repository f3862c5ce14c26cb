import type {FetchOptions, WidgetLogger} from '../types'
import {gqlRequest} from './gqlRequest'

export const CAPTCHA_HEADER = 'g-recaptcha-response'
export const YANDEX_CAPTCHA_HEADER = 'ya-captcha-response'

/** Shared by all requests of one widget: a header that is set goes with every later one. */
export type GqlRequestParams = ReturnType<typeof createGqlRequestParams>

export function createGqlRequestParams(baseUrl: string, fetchOptions: FetchOptions, logger: WidgetLogger) {
  const headers: Record<string, string> = {}
  return {
    gateUrl: `${baseUrl}/graphql`,
    logger,
    fetchOptions,
    headers,
    setHeader(name: string, value: string) {
      headers[name] = value
    },
  }
}

export const createRequester = ({gateUrl, logger, fetchOptions, headers}: GqlRequestParams) =>
  gqlRequest(gateUrl, logger, fetchOptions, headers)

export const getLoginUrlFetcher = (fetchOptions: FetchOptions) => fetchOptions.loginUrlFetcher
