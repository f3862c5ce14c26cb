import {act} from '@testing-library/react'
import * as mobileApi from '@vandro/network/mobileApi/fetchKeApiV2'
import {useCancelOrderRefuseMutation, useOrderRefuseMutation} from '~/entities/ke-orders-entity'

/** The server does its work, but nobody hears of it. */
export const LOST_ANSWER = 'lost answer'

type Outcome = boolean | Error | typeof LOST_ANSWER

/** For tests: a server that answers a refusal, or its undo, only when the test says how. */
export function holdRefusals() {
  const requests: string[] = []
  const waiting: ((outcome: Outcome) => void)[] = []
  const refused = new Set<string>()

  const hold =
    (name: string, work: (orderId: string) => void) =>
    ({orderId}: {orderId: string}) =>
    async () => {
      requests.push(`${name} ${orderId}`)
      const outcome = await new Promise<Outcome>(resolve => waiting.push(resolve))
      if (outcome === true || outcome === LOST_ANSWER) work(orderId)
      if (outcome === LOST_ANSWER) throw new Error('Network request failed')
      if (outcome instanceof Error) throw outcome
      return {orderRefuse: {success: outcome}, cancelOrderRefuse: {success: outcome}}
    }
  jest.spyOn(useOrderRefuseMutation, 'fetcher').mockImplementation(hold('refuse', id => refused.add(id)))
  jest
    .spyOn(useCancelOrderRefuseMutation, 'fetcher')
    .mockImplementation(hold('cancel', id => refused.delete(id)))
  jest.spyOn(mobileApi, 'fetchKeApiV2').mockImplementation(async (_getOrder, data) => {
    const isRefused = refused.has(String(Object(data).order_id))
    return {data: {order: {full_view: {form: {buttons: isRefused ? {} : {refuse: {}}}}}}} as never
  })

  /** Answers the oldest request with this `success`, or fails it. */
  const answer = (outcome: Outcome) => act(async () => waiting.shift()?.(outcome))

  return {
    requests,
    answer,
    /** A request that is left waiting would hold up those of the next test. */
    async answerAll() {
      while (waiting.length > 0) await answer(true)
    },
  }
}
