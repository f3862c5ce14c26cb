import {randomBytes} from 'node:crypto'
import type {Account, Anyone} from './contract'

/** The last two digits of a phone number choose what happens when it signs in. */
export const SAMPLE_ACCOUNTS = {
  marina: {id: '1001', phone: '79990000000', name: 'Марина Соколова', state: 'active'},
  andrey: {id: '1002', phone: '79990000009', name: 'Андрей Котов', state: 'active'},
  suspended: {id: '1003', phone: '79990000008', name: 'Игорь Лапин', state: 'suspended'},
  registering: {id: '1004', phone: '79990000001', name: 'Ольга Белова', state: 'registration'},
  polina: {id: '1005', phone: '79990000002', name: 'Полина Зайцева', state: 'active'},
  maxim: {id: '1006', phone: '79990000003', name: 'Максим Орлов', state: 'active'},
  irina: {id: '1007', phone: '79990000004', name: 'Ирина Власова', state: 'active'},
  deleted: {id: '1008', phone: '79990000007', name: 'Виктор Громов', state: 'active'},
  /** On the standard tariff. */
  vera: {id: '1009', phone: '79990000020', name: 'Вера Никитина', state: 'active'},
} satisfies Record<string, Account>

export type SampleAccount = keyof typeof SAMPLE_ACCOUNTS

export function createAccounts() {
  const accounts: Account[] = Object.values(SAMPLE_ACCOUNTS).map(account => ({...account}))
  const accountIdByToken = new Map<string, string>()

  const byId = (id: string | undefined) => accounts.find(account => account.id === id) ?? null

  return {
    byId,
    byPhone: (phone: string) => accounts.find(account => account.phone === phone) ?? null,

    add(account: Omit<Account, 'id'>): Account {
      const added = {...account, id: String(1001 + accounts.length)}
      accounts.push(added)
      return added
    },

    signIn(account: Account): string {
      const token = randomBytes(24).toString('hex')
      accountIdByToken.set(token, account.id)
      return token
    },

    endSessions(accountId: string) {
      for (const [token, id] of accountIdByToken) if (id === accountId) accountIdByToken.delete(token)
    },

    endSession: (token: string) => accountIdByToken.delete(token),

    whoSends(headers: Anyone['headers']): Anyone {
      const token = headers.authorization?.replace(/^JWT /, '') ?? null
      return {token, headers, account: token ? byId(accountIdByToken.get(token)) : null}
    },

    byToken: (token: string) => byId(accountIdByToken.get(token)),
  }
}
