import {usePersistCallback} from '@vandro/hooks'
import type {GqlAnswer, GqlDocument} from '@vandro/network/gql/gqlTypes'
import {useAtomValue} from 'jotai'
import {type DependencyList, useEffect, useState} from 'react'
import {useChatClient} from '../client/ChatClientProvider'
import type {ChatClient} from '../client/chatClient'
import {CHAT_EVENTS, LogScopes} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import {parseGqlDocumentToLogData, wrapRtpWithLog} from '../events/requestLogging'
import type {ChatRelation} from '../records/records'
import {isVirtualChatAtom} from '../scope/virtualChat'

const tags = [LogScopes.ws]

/** A number for each time that the socket is open, and 0 while it is closed. A drop between two renders still shows. */
export function useSocketOpening(client: ChatClient) {
  const [state, setState] = useState(() => ({number: 1, isOpen: client.isOpened()}))

  useEffect(() => {
    const catchUp = () => {
      const isOpen = client.isOpened()
      setState(current => (current.isOpen === isOpen ? current : {number: current.number + 1, isOpen}))
    }
    const removers = [
      client.onSockOpen(() => setState(({number}) => ({number: number + 1, isOpen: true}))),
      client.onSockClose(() => setState(({number}) => ({number, isOpen: false}))),
    ]
    // It may have changed between the render and this effect.
    catchUp()
    return () => {
      for (const remove of removers) remove()
    }
  }, [client])

  return state.isOpen ? state.number : 0
}

export const useRtpState = (client: ChatClient) => useSocketOpening(client) > 0

/** Handles a raw socket message for the life of the component, across outages. */
export function useRtpEvent<Payload>(
  rtpEvent: string,
  handler: (payload: Payload) => unknown,
  deps?: DependencyList,
) {
  const client = useChatClient()
  const handle = usePersistCallback(handler, deps)

  useEffect(() => {
    const listener = wrapRtpWithLog(rtpEvent, handle)
    client.on(rtpEvent, listener)
    eventReporter.debug({type: CHAT_EVENTS.RTP_EVENT_ON, msgData: {rtpEvent}, tags})
    return () => {
      client.off(rtpEvent, listener)
      eventReporter.debug({type: CHAT_EVENTS.RTP_EVENT_OFF, msgData: {rtpEvent}, tags})
    }
  }, [client, rtpEvent, handle])
}

const starting = new Map<Promise<unknown>, Partial<ChatRelation>>()

/** Ends when the server has answered every subscription that has been requested so far for the container's chats. */
export const subscriptionsStarted = ({relType, relValue}: ChatRelation) =>
  Promise.all(
    [...starting].flatMap(([started, to]) =>
      to.relType === relType && to.relValue === relValue ? started : [],
    ),
  )

/** Subscribes anew whenever the socket opens. Variables count as the same while their JSON is. */
export function useSubscription<Data, Variables extends object>(
  document: GqlDocument<Data, Variables>,
  givenVariables: NoInfer<Variables>,
  onEvent: (event: GqlAnswer<Data>) => void,
  {enabled = true, name = 'anonymous'} = {},
) {
  const client = useChatClient()
  const opening = useSocketOpening(client)
  const isVirtual = useAtomValue(isVirtualChatAtom)
  const variablesJson = JSON.stringify(givenVariables)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another name is another subscription.
  useEffect(() => {
    if (isVirtual || !opening || !enabled) return
    const variables: Variables = JSON.parse(variablesJson)
    const logData = {...parseGqlDocumentToLogData(document)(variables), msgData: {variables}, tags}
    eventReporter.debug({...logData, type: CHAT_EVENTS.SUBSCRIPTION_SUBSCRIBE})

    const started = client
      .gqlSubscribe(document, variables)
      .then(stream => stream.subscribe(onEvent))
      .catch(
        error =>
          void eventReporter.error({...logData, type: CHAT_EVENTS.SUBSCRIPTION_SUBSCRIBE_ERROR}, error),
      )
      .finally(() => starting.delete(started))
    starting.set(started, variables)

    return () =>
      void started.then(subscription => {
        if (!subscription || subscription.closed) return
        eventReporter.debug({...logData, type: CHAT_EVENTS.SUBSCRIPTION_UNSUBSCRIBE})
        subscription.unsubscribe()
      })
  }, [client, document, variablesJson, enabled, name, opening, isVirtual, onEvent])
}
