import type {GqlDocument} from '../gql/gqlTypes'
import {rtp} from './rtp'

/** What stands behind every generated subscription. The key names the document and its build. */
export function gqlSubscription<Data, Variables extends object>(
  key: string,
  document: GqlDocument<Data, Variables>,
) {
  const subscribe = (variables: Variables) => rtp.gqlSubscribe(document, variables)
  return [document, Object.assign(subscribe, {key})] as const
}
