import {gqlClient} from './gqlClient'
import {isAccessDeniedGqlError} from './gqlErrors'

type OnAccessDenied = () => void

let onAccessDenied: OnAccessDenied | undefined

/** Called when the gateway says that nobody is signed in; the app's start-up tells what happens then. */
export function setOnAccessDenied(hook: OnAccessDenied) {
  onAccessDenied = hook
}

/** Gives a function that sends the document and gives the answer's data. An abort signal in its context ends it. */
export function gqlRequest<Data>(document: string, variables?: object, headers?: Record<string, string>) {
  return async (context?: {signal?: AbortSignal}): Promise<Data> => {
    try {
      const {data} = await gqlClient.request<Data>(document, variables, {headers, signal: context?.signal})
      return data
    } catch (error) {
      if (isAccessDeniedGqlError(error)) onAccessDenied?.()
      throw error
    }
  }
}
