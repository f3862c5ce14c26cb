// biome-ignore-all lint/correctness/noComponentHookFactories: each document makes its hooks once, when its module loads.
import {
  type InfiniteData,
  type UseInfiniteQueryOptions,
  type UseMutationOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from '@tanstack/react-query'
import type {HeaderMap} from '../headers/commonHeaders'
import {gqlRequest} from './gqlRequest'
import type {GqlDocument} from './gqlTypes'

/**
 * What stands behind every generated document. A query is cached under its name and variables; the key is the name
 * alone where no variables are given.
 */

type QueryKey = readonly unknown[]
type Options<Whole> = Partial<Omit<Whole, 'queryKey' | 'queryFn'>>

/**
 * For example, ['Numbers'] without variables and ['Numbers', {size: 10}] with them. TanStack Query
 * matches keys by their beginning, so invalidating the first reaches the second as well.
 */
const keyOf = (name: string, variables: unknown): QueryKey =>
  variables === undefined ? [name] : [name, variables]

export function gqlQuery<Data, Variables extends object>(
  name: string,
  document: GqlDocument<Data, Variables>,
) {
  // Undefined is allowed only where no variable is required: a document that needs size must be
  // given its variables.
  type VariablesArgument = Record<string, never> extends Variables ? Variables | undefined : Variables

  const getKey = (variables: VariablesArgument) => keyOf(name, variables)
  // Gives a function and sends nothing yet. The query calls it with its context, whose abort
  // signal then ends the request.
  const fetcher = (variables: VariablesArgument, headers?: HeaderMap) =>
    gqlRequest<Data>(document, variables, headers)

  function useDocument<Selected = Data>(
    variables: VariablesArgument,
    options?: Options<UseQueryOptions<Data, Error, Selected>>,
  ) {
    return useQuery<Data, Error, Selected>({
      queryKey: getKey(variables),
      queryFn: fetcher(variables),
      ...options,
    })
  }

  // Pages are cached as a list of answers, not as one answer, so they need a name of their own. A
  // shared key would let one hook read data in the other's shape, and invalidating the plain name
  // doesn't reach the pages.
  const getPagesKey = (variables: VariablesArgument) => keyOf(`${name}.infinite`, variables)

  /** The page parameter is a record of variables, such as the next cursor, laid over the others. */
  function usePages<Selected = InfiniteData<Data>>(
    variables: VariablesArgument,
    options: Omit<
      UseInfiniteQueryOptions<Data, Error, Selected, QueryKey, Partial<Variables> | undefined>,
      'queryKey' | 'queryFn'
    >,
  ) {
    return useInfiniteQuery<Data, Error, Selected, QueryKey, Partial<Variables> | undefined>({
      queryKey: getPagesKey(variables),
      // The page parameter comes last and wins: {size: 10, cursor: 'a'} with {cursor: 'b'} sends
      // {size: 10, cursor: 'b'}. An undefined one changes nothing. The merge goes into a new
      // object, because the variables are also part of the cache key.
      queryFn: ({pageParam}) => gqlRequest<Data>(document, Object.assign({}, variables, pageParam))(),
      ...options,
    })
  }

  return [
    document,
    Object.assign(useDocument, {document, getKey, fetcher}),
    Object.assign(usePages, {getKey: getPagesKey}),
  ] as const
}

export function gqlMutation<Data, Variables extends object>(
  name: string,
  document: GqlDocument<Data, Variables>,
) {
  // A mutation gets its variables when it is started, not when the hook is drawn, so the key is
  // the name alone.
  const getKey = () => [name]
  const fetcher = (variables: Variables, headers?: HeaderMap) =>
    gqlRequest<Data>(document, variables, headers)

  function useDocument<Context = unknown>(
    options?: Omit<UseMutationOptions<Data, Error, Variables, Context>, 'mutationKey' | 'mutationFn'>,
  ) {
    return useMutation<Data, Error, Variables, Context>({
      mutationKey: getKey(),
      // The first call prepares the request and the second one sends it.
      mutationFn: variables => fetcher(variables)(),
      ...options,
    })
  }

  return [document, Object.assign(useDocument, {document, getKey, fetcher})] as const
}
