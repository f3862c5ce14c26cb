import {act} from '@testing-library/react'
import {useCancelOrderRefuseMutation, useOrderRefuseMutation} from '~/entities/ke-orders-entity'

/** For tests: a server that answers a refusal, or its undo, only when the test says how. */
export function holdRefusals() {
  const requests: string[] = []
  const waiting: ((outcome: boolean | Error) => void)[] = []

  const hold = (name: string) => (variables: {orderId: string}) => async () => {
    requests.push(`${name} ${variables.orderId}`)
    const outcome = await new Promise<boolean | Error>(answer => waiting.push(answer))
    if (outcome instanceof Error) throw outcome
    return {orderRefuse: {success: outcome}, cancelOrderRefuse: {success: outcome}}
  }
  jest.spyOn(useOrderRefuseMutation, 'fetcher').mockImplementation(hold('refuse'))
  jest.spyOn(useCancelOrderRefuseMutation, 'fetcher').mockImplementation(hold('cancel'))

  /** Answers the oldest request with this `success`, or fails it. */
  const answer = (outcome: boolean | Error) => act(async () => waiting.shift()?.(outcome))

  return {
    requests,
    answer,
    /** A request that is left waiting would hold up those of the next test. */
    async answerAll() {
      while (waiting.length > 0) await answer(true)
    },
  }
}
