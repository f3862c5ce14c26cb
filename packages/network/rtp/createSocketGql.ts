import {askAnew} from '~/platform/http/underWay'
import {createPatience, type Patience} from '~/platform/patience'
import type {gqlClient} from '../gql/gqlClient'
import {GqlError} from '../gql/gqlErrors'
import type {GqlAnswer, GqlDocument} from '../gql/gqlTypes'
import type {Link} from './createLink'
import {createStream, type Stream, type Subscribable} from './createStream'
import {GQL_MESSAGES} from './rtpEvents'

/** GraphQL over whichever link the socket has at the moment. */
export function createSocketGql(
  currentLink: () => Link | undefined,
  http: Pick<typeof gqlClient, 'request'>,
) {
  const streams = new Map<number, Stream<GqlAnswer<unknown>>>()
  /** By document: a subscription that the server refuses is asked for again and again. */
  const patiences = new Map<string, Patience>()
  let lastId = 0

  async function ask<Data>(name: string, payload: object) {
    const link = currentLink()
    if (!link) throw new Error('The socket is not open')
    const answer = await link.ask(name, payload)
    // A subscription tells only of what comes after its beginning: what is loaded now must not be older.
    askAnew()
    return answer as GqlAnswer<Data>
  }

  return {
    /**
     * By HTTP where no socket opens. The gateway's errors come in the answer; a failure means that the request didn't get
     * through.
     */
    async gql<Data, Variables extends object = object>(
      query: GqlDocument<Data, Variables>,
      variables?: NoInfer<Variables>,
    ): Promise<GqlAnswer<Data>> {
      if (await currentLink()?.opens()) return ask<Data>(GQL_MESSAGES.execute, {query, variables})
      try {
        return await http.request(query, variables)
      } catch (error) {
        if (error instanceof GqlError) return {errors: error.$original}
        throw error
      }
    },

    /** Lasts until its last subscriber leaves or the connection ends. */
    async gqlSubscribe<Data, Variables extends object = object>(
      query: GqlDocument<Data, Variables>,
      variables?: NoInfer<Variables>,
    ): Promise<Subscribable<GqlAnswer<Data>>> {
      const patience = patiences.get(query) ?? createPatience()
      patiences.set(query, patience)
      const link = currentLink()
      await patience.untilOver()
      // What was asked for on a lost connection may be out of date.
      if (link !== currentLink()) throw new Error('The socket was lost')

      const id = ++lastId
      const stream = createStream<GqlAnswer<Data>>(() => {
        streams.delete(id)
        currentLink()?.emit(GQL_MESSAGES.unsubscribe, {id})
      })
      streams.set(id, stream as Stream<GqlAnswer<unknown>>)
      try {
        const {errors} = await ask(GQL_MESSAGES.subscribe, {id, query, variables})
        if (errors?.length) throw new GqlError(errors)
        patience.succeed()
        return {subscribe: stream.subscribe}
      } catch (error) {
        streams.delete(id)
        // After a loss the socket itself leaves the server alone, and refusals that come together count once.
        if (link?.isOpen() && patience.isOver()) patience.fail()
        throw error
      }
    },

    receiveEvent(payload: unknown) {
      const {id, ...event} = payload as GqlAnswer<unknown> & {id: number}
      streams.get(id)?.push(event)
    },

    /** The server forgets its subscriptions with the connection. */
    endStreams(error?: Error) {
      const ended = [...streams.values()]
      streams.clear()
      // Whoever still waits to ask hears at once that it is over, and can ask anew.
      for (const patience of patiences.values()) patience.succeed()
      for (const stream of ended) stream.end(error)
    },
  }
}
