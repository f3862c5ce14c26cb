/*
 * Builds the headers that let a page of another origin call the stand and read its answers. The
 * caller's origin is echoed, since browsers refuse `*` when credentials are sent, and `Vary` keeps
 * caches from mixing origins.
 */
import type {IncomingMessage} from 'node:http'

/**
 * Listed by name, as `*` is no wildcard for requests with credentials.
 */
const ALLOWED_HEADERS = [
  'accept',
  'authorization',
  'content-type',
  'x-warp-app-id',
  'x-warp-consumer',
  'x-warp-gity',
  'x-warp-ui-app',
  'x-warp-ui-type',
  'x-warp-ui-ver',
  'x-warp-uid',
  'x-new-auth-compatible',
  'x-gate-force-anon',
  'x-ab-force-variants',
  'x-wtf-id',
  'x-requested-with',
  'g-recaptcha-response',
  'ya-captcha-response',
].join(', ')

/** The app may come from another address than the stand. */
export function crossOriginHeaders({headers}: IncomingMessage): Record<string, string> {
  if (!headers.origin) return {}
  return {
    'Access-Control-Allow-Origin': headers.origin,
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Headers': ALLOWED_HEADERS,
    'Access-Control-Allow-Methods': 'GET, POST, DELETE',
    'Cross-Origin-Resource-Policy': 'cross-origin',
    Vary: 'Origin',
  }
}
