import {randomUUID} from 'node:crypto'
import {SAMPLE_ACCOUNTS} from '../../accounts'

export interface PayoutMethod {
  publicId: string
  /** The app knows no wallets, and doesn't list them. */
  type: 'CARD' | 'SBP' | 'WALLET'
  title: string
  subtitle: string
}

interface Payouts {
  methods: PayoutMethod[]
  selectedId?: string
}

export const BANKS = [
  'Северный банк',
  'Южный кредит',
  'Банк Заря',
  'Волжский расчётный',
  'Кедр Банк',
  'Маяк',
  'Первый городской',
  'Полюс Банк',
  'Речной банк',
  'Сосна Финанс',
  'Уральский кооперативный',
  'Янтарь Банк',
].map((name, index) => ({publicId: `bank${index + 1}`, name}))

const marinas = (): Payouts => ({
  selectedId: 'card1',
  methods: [
    {publicId: 'card1', type: 'CARD', title: 'VISA *4242', subtitle: 'Банковская карта'},
    {publicId: 'bank1', type: 'SBP', title: 'Северный банк', subtitle: 'СБП по номеру телефона'},
    {publicId: 'wallet1', type: 'WALLET', title: 'Кошелёк', subtitle: 'Больше не принимается'},
  ],
})

/** Where the money of each account's offers is paid to. */
export function createPayouts() {
  const byAccount = new Map([[SAMPLE_ACCOUNTS.marina.id, marinas()]])
  const accountByLinking = new Map<string, string>()

  function of(accountId: string) {
    const payouts = byAccount.get(accountId) ?? {methods: []}
    byAccount.set(accountId, payouts)
    return payouts
  }

  /** A new method is the chosen one at once. */
  function add(accountId: string, method: PayoutMethod) {
    const others = of(accountId).methods.filter(({publicId}) => publicId !== method.publicId)
    byAccount.set(accountId, {methods: [...others, method], selectedId: method.publicId})
  }

  return {
    of,
    add,
    /** Gives what names this linking on the bank's page, which knows no session. */
    beginLinking(accountId: string) {
      const id = randomUUID()
      accountByLinking.set(id, accountId)
      return id
    },
    /** False for a linking that is unknown. The bank's page sends one again whose answer was lost. */
    endLinking(id: string) {
      const accountId = accountByLinking.get(id)
      if (!accountId) return false
      const {methods} = of(accountId)
      if (!methods.some(({publicId}) => publicId === id))
        add(accountId, {
          publicId: id,
          type: 'CARD',
          title: `MIR *${5500 + methods.length}`,
          subtitle: 'Банковская карта',
        })
      return true
    },
  }
}
