/**
 * Where icons, flags and other pictures of the marketplace lie: an origin with its scheme, empty in a browser, where
 * the page's own server has them. A build that names no CDN takes its pictures from the API's origin.
 */
export const CDN_ORIGIN = process.env.EXPO_PUBLIC_CDN_ORIGIN ?? process.env.EXPO_PUBLIC_API_ORIGIN ?? ''

export const getCDNUrl = (path: string) => `${CDN_ORIGIN}/${path}`
