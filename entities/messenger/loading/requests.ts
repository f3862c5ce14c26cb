import {watchAccount} from '@vandro/ke-common/account/accountState'
import {PAGE_SIZE} from '@vandro/ke-common/constants/appConstants'
import {logger} from '@vandro/ke-logger'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import type {GqlDocument} from '@vandro/network/gql/gqlTypes'
import {ErrorWithLogLevel} from '@vandro/network/mobileApi/apiErrors'
import {LoggedOutError} from '@vandro/network/networkErrors'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {sleep} from '@vandro/utils'
import {FIRST_MESSAGES_PAGE, MESSENGER_REL_TYPE_INTERCOM, type RelType} from '../constants'
import {
  GQL_CALL_CHAT_ACTION,
  GQL_MESSENGER_CHAT_MESSAGES,
  GQL_MESSENGER_CHATS_INTERCOM,
  GQL_MESSENGER_CHATS_ORDER,
  GQL_OBMENKONT,
  GQL_QUERY_MESSENGERS_COUNTS,
  GQL_QUERY_MESSENGERS_LIST,
} from '../documents/documents'
import type {ServerMessenger} from '../types'

const PAUSE_MS = 1000
const LIST_TRIES = 5
const CHAT_TRIES = 3

/** The server has answered, and has no such messenger or chat. */
export class NoRecordError extends ErrorWithLogLevel {}

/** Null when the session was refused. */
export const sendWithSession = <Data, Variables extends object>(
  query: GqlDocument<Data, Variables>,
  variables: NoInfer<Variables>,
) => fetchGQL({query, variables}, {}, {credentialsMode: 'omit'}, true)

/** One try. A failed one is logged and followed by a pause, the last one too. */
async function tryOnce<Data>(name: string, send: () => Promise<Data | null>) {
  try {
    const data = await send()
    if (!data) throw new ErrorWithLogLevel(`Error ${name}: no answer`)
    return {data}
  } catch (error) {
    logger.warn({msgData: {error}}, `Error ${name}`)
    await sleep(PAUSE_MS)
    return {error}
  }
}

/**
 * For the list and its counts, which do without an answer: null in place of a failure. An answer that isn't enough
 * counts as a try, and the next one follows at once.
 */
async function askForList<Data>(
  name: string,
  send: () => Promise<Data | null>,
  isEnough = (_data: Data) => true,
) {
  const account = watchAccount()
  if (!(await AuthTokenService.getAccessToken())) return null
  for (let left = LIST_TRIES; left > 0 && account.isCurrent(); left--) {
    const {data} = await tryOnce(name, send)
    if (data && isEnough(data)) return data
  }
  return null
}

async function askForChat<Data, Wanted>(
  name: string,
  send: () => Promise<Data | null>,
  pick: (data: Data) => Wanted | null | undefined,
) {
  const account = watchAccount()
  let lastFailure: unknown
  for (let left = CHAT_TRIES; left > 0; left--) {
    const token = await AuthTokenService.getAccessToken()
    if (!account.isCurrent()) throw new LoggedOutError()
    if (!token) throw new ErrorWithLogLevel(`Error ${name}: no token`)

    const {data, error} = await tryOnce(name, send)
    lastFailure = error
    if (!data) continue
    const wanted = pick(data)
    if (!wanted) throw new NoRecordError(`Error ${name}: no data`)
    return wanted
  }
  throw lastFailure
}

export async function queryMessengersList(filterId: string, cursor?: string | null) {
  const variables = {cursor: cursor ?? undefined, limit: PAGE_SIZE, filterTypes: [filterId]}
  const data = await askForList(
    'queryMessengersList',
    () => sendWithSession(GQL_QUERY_MESSENGERS_LIST, variables),
    ({me}) => Boolean(me?.rkeMessengersByFilter),
  )
  return data?.me?.rkeMessengersByFilter ?? null
}

export async function queryMessengersCounts() {
  const data = await askForList('queryMessengersCounts', () =>
    sendWithSession(GQL_QUERY_MESSENGERS_COUNTS, {relType: MESSENGER_REL_TYPE_INTERCOM}),
  )
  return data?.me ?? null
}

type ChatsDocument = GqlDocument<
  {messengerWithChats?: ServerMessenger | null},
  {relType: RelType; relValue: string}
>

const getMessengerChats = (document: ChatsDocument, relType: RelType, relValue: string) =>
  askForChat(
    'getMessengerChats',
    () => sendWithSession(document, {relType, relValue}),
    data => data.messengerWithChats,
  )

export const getOrderMessengerChats = (relType: RelType, relValue: string) =>
  getMessengerChats(GQL_MESSENGER_CHATS_ORDER, relType, relValue)

export const getIntercomMessengerChats = (relType: RelType, relValue: string) =>
  getMessengerChats(GQL_MESSENGER_CHATS_INTERCOM, relType, relValue)

/** The page from the first unread message on; without a chat, that of the messenger's first one. */
export const getMessengerChatMessages = (
  messengerType: RelType,
  messengerExtId: string,
  chatId: string | null,
) =>
  askForChat(
    'getMessengerChatMessages',
    () =>
      sendWithSession(GQL_MESSENGER_CHAT_MESSAGES, {
        messengerType,
        messengerExtId,
        chatId,
        page: FIRST_MESSAGES_PAGE,
        initialMessagesFromFirstChat: !chatId,
      }),
    data => data.messengerChatMessages,
  )

export const sendChatAction = (chatId: string, actionId: string) =>
  sendWithSession(GQL_CALL_CHAT_ACTION, {chatId, actionId})

/** Tells the order's chat that the specialist has taken the client's number. */
export const sendObmenKont = (orderId: string, profileId: string) =>
  sendWithSession(GQL_OBMENKONT, {orderId, profileId})
