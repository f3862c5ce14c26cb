import {createAnswering} from '../../control/answering'
import {createJournal} from '../../control/journal'
import {createRules} from '../../control/rules'
import {loadDomains} from '../../domains'
import {BANK_PAGE} from '../../domains/payments/bankPage'
import {createMarketplace} from '../../marketplace'
import {operationName} from '../../transports/graphql'
import {answerMobileCall} from '../../transports/mobileApi'

const headers = {host: 'stand'}
const domains = loadDomains()

/**
 * A marketplace that answers in the test's own process. Nothing but timers takes time, so on a fake clock all that
 * happens follows from the seed.
 */
export function marketplaceInProcess() {
  const rules = createRules()
  const answerRequest = createAnswering(createJournal(), rules)
  const {world, accounts, mobile, gateway, routes} = createMarketplace(domains, () => {})
  const overtaken = new Map<string, number>()
  let waiting = 0

  /** Takes the place of the phone's `fetch`. */
  async function answer(_url: string, {headers: given, body}: RequestInit = {}): Promise<Response> {
    const caller = accounts.whoSends({
      ...headers,
      authorization: new Headers(given).get('authorization') ?? '',
    })
    const call = readCall(body)
    const name = call.method || operationName(call.query)
    const work = () =>
      call.method
        ? answerRequest({kind: 'mobile', name, headers, data: call.data}, () =>
            answerMobileCall({...call, files: {}}, mobile[call.method], caller),
          )
        : answerRequest({kind: 'graphql', name, headers, data: call.data}, () =>
            gateway(call.query, call.data, caller),
          )
    const delay = overtaken.get(name)
    if (delay) {
      overtaken.delete(name)
      waiting++
      setTimeout(() => void work().finally(() => waiting--), delay)
    }
    const sent = delay ? null : await work()
    if (!sent) throw new TypeError('Network request failed')
    const {status, data, errors} = sent
    const text = JSON.stringify({data, errors: call.method ? (errors ?? []) : errors})
    // The real one reads its body in steps of its own, which no fake clock counts.
    return Object({status, ok: status < 300, text: async () => text, json: async () => JSON.parse(text)})
  }

  return {
    world,
    rules,
    answer,
    signIn: accounts.signIn,
    /** The next request of this name is given up by its sender, and worked at only later. */
    overtake: (name: string, delay: number) => void overtaken.set(name, delay),
    isBehind: () => waiting > 0,
    /** What a press on the bank's page sends. `payment` is the form field by which a redirect names it. */
    decide(payment: string, decision: 'pay' | 'cancel') {
      const page = routes.find(({method, path}) => method === 'POST' && path === BANK_PAGE)
      void page?.answer({
        path: BANK_PAGE,
        query: new URLSearchParams(),
        headers,
        caller: accounts.whoSends(headers),
        body: Buffer.from(`${payment}&decision=${decision}`),
      })
    },
  }
}

function readCall(body: unknown) {
  if (body instanceof FormData) {
    // The app's types bring the toolkit's own FormData into this type check, and that one can only be written to.
    const parts: unknown = body
    const request = new Map(parts as Iterable<[string, string]>).get('request') ?? '{}'
    const {meta, data = {}} = JSON.parse(request)
    return {method: String(meta.method), data, query: ''}
  }
  const {query = '', variables = {}} = JSON.parse(String(body ?? '{}'))
  return {method: '', data: variables, query}
}
