import {createNews} from '@vandro/ke-common/loading/createNews'
import type {KeSearchSnippet, ReceivedSnippet, SnippetLocation, SnippetMap} from './KeSearchSnippet'

export const convertKeSearchSnippetToSnippetData = (snippet: ReceivedSnippet): KeSearchSnippet | undefined =>
  snippet.id ? {...snippet, type: 'SNIPPET'} : undefined

/** An order can come again with fewer fields, and never with the app's own marks: what a copy lacks stays. */
export function mergeSnippets(held: SnippetMap, copies: KeSearchSnippet[]): SnippetMap {
  const merged = {...held}
  for (const copy of copies) merged[copy.id] = {...merged[copy.id], ...copy}
  return merged
}

/** What has happened to orders, for the pages that left before and don't tell of it. */
export const snippetNews = createNews<(snippets: SnippetMap) => SnippetMap>()

/** The same map when it doesn't hold the order, or when the order has these values already. */
export function changeSnippet(snippets: SnippetMap, orderId: string, change: Partial<KeSearchSnippet>) {
  const held = snippets[orderId]
  const isChanged =
    held && Object.entries(change).some(([field, value]) => Reflect.get(held, field) !== value)
  return isChanged ? {...snippets, [orderId]: {...held, ...change}} : snippets
}

export const setOrderInMapIsViewed = (snippets: SnippetMap, orderId: string) =>
  changeSnippet(snippets, orderId, {isViewed: true})

export const setSnippetInMapIsViewed = (snippets: SnippetMap, orderId: string) =>
  changeSnippet(snippets, orderId, {isSnippetViewed: true})

/** An empty list of places counts as something. */
export const locationNotEmpty = (location?: SnippetLocation | null): location is SnippetLocation =>
  Boolean(location?.address || location?.geoplaces || location?.prefix || location?.suffix)
