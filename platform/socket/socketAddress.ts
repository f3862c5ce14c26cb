/**
 * The client takes the path of an address for a namespace on the server, so it gets the two parts one by one.
 * An address without a path means the usual one.
 */
export function socketAddress(endpoint: string) {
  const {origin, pathname} = new URL(endpoint)
  return {origin, path: pathname === '/' ? '/socket.io' : pathname}
}
