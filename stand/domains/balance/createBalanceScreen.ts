import type {BalanceScreenData} from '~/entities/payment/balance/BalanceScreenData'
import type {Caller} from '../../contract'

type Blocks = (caller: Caller) => BalanceScreenData

/** The answer of "getBalanceScreen", to which each domain adds its own blocks. */
export function createBalanceScreen() {
  const shares: Blocks[] = []
  return {
    addBlocks: (blocks: Blocks) => void shares.push(blocks),
    answer: (caller: Caller): BalanceScreenData => Object.assign({}, ...shares.map(blocks => blocks(caller))),
  }
}
