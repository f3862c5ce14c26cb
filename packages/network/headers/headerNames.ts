export const CONSUMER_HEADER = 'x-warp-consumer'
export const CONSUMER_MOBILE = 'MOBILE'
export const UI_TYPE_HEADER_NAME = 'x-warp-ui-type'
export const UI_APP_HEADER_NAME = 'x-warp-ui-app'
export const UI_VER_HEADER_NAME = 'x-warp-ui-ver'
export const APP_ID_HEADER_NAME = 'x-warp-app-id'
/** "GITY" is the servers' word for a city with its region. */
const LOCATION_HEADER = 'x-warp-gity'
const UID_HEADER_NAME = 'x-warp-uid'
const AB_HEADER_NAME = 'x-ab-force-variants'

/** Those whose values `HeadersProvider` holds. */
export const HEADERS = {
  LOCATION_HEADER,
  UI_APP_HEADER_NAME,
  UI_VER_HEADER_NAME,
  UID_HEADER_NAME,
  AB_HEADER_NAME,
}
