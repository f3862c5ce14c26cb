import {endPauses} from '../patience'
import type {HttpFetch} from './contract'

const unreachable = new Set<string | undefined>()

const originOf = (url: string) => /^\w+:\/\/[^/?]+/.exec(url)?.[0]

/**
 * An answer after a failure says that the network is back. The phone itself says so only of another network: in a
 * cellar or behind a router without internet it seems to be connected all the time.
 */
export const noteReturn =
  (send: HttpFetch): HttpFetch =>
  async (url, init) => {
    try {
      const response = await send(url, init)
      // A server in trouble may hang up now and say so then, and is to be left alone.
      if (response.status < 500 && unreachable.delete(originOf(url))) endPauses()
      return response
    } catch (failure) {
      if (failure instanceof TypeError) unreachable.add(originOf(url))
      throw failure
    }
  }
