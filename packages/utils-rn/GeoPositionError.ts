/** The codes of the W3C Geolocation API. */
export enum GeoPositionError {
  PERMISSION_DENIED = 1,
  POSITION_UNAVAILABLE = 2,
  TIMEOUT = 3,
}
