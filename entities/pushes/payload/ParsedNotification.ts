/** A push, whatever phone it came to and whatever shape it came in. */
export interface ParsedNotification {
  id?: string
  title?: string
  message?: string
  deeplink?: string
  /** By this the push sender knows the push. */
  hash?: string
  order_id?: string
  /** The kind of event that the push tells of. */
  ev_code?: string
  /** The address of the avatar's picture. */
  image?: string
  /** Its first letter stands in for the picture. */
  placeholder_name?: string
  /** Meant for the app and not for the specialist. */
  is_silent: boolean
  /** The address that the push was sent to, when the server wants to hear that it still works. */
  push_token?: string
  /** With both of these a silent push takes the shown notifications of that tag off the phone. */
  intent?: string
  tag?: string
}
