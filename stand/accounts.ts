import {randomBytes} from 'node:crypto'
import type {Account, Anyone} from './contract'

/**
 * Each of them is one person. Whatever a domain tells of them, from the photos of their work to the orders that they
 * have answered, keeps to what is said here.
 *
 * The last two digits of a phone number choose what happens when it signs in.
 */
export const SAMPLE_ACCOUNTS = {
  /**
   * Teaches mathematics and physics, and what children need before and beside them: from 2013 to 2018 at a school,
   * since then at home and remotely. Has been here for years, earns well and is never without pupils.
   */
  marina: {id: '1001', phone: '79990000000', name: 'Марина Соколова', state: 'active'},
  /** A plumber, electrician and handyman with his own tools, since 2015. Busy, well liked, and in debt just now. */
  andrey: {id: '1002', phone: '79990000009', name: 'Андрей Котов', state: 'active'},
  /** Assembles furniture and puts up shelves. His profile was suspended before he got his first order. */
  suspended: {id: '1003', phone: '79990000008', name: 'Игорь Лапин', state: 'suspended'},
  /** Has stopped in the middle of her registration. */
  registering: {id: '1004', phone: '79990000001', name: 'Ольга Белова', state: 'registration'},
  /** Has just registered: no money, no services, no orders. */
  polina: {id: '1005', phone: '79990000002', name: 'Полина Зайцева', state: 'active'},
  /** Renovates flats and lays tiles. He pays for the comfort tariff, whose last renewal has failed. */
  maxim: {id: '1006', phone: '79990000003', name: 'Максим Орлов', state: 'active'},
  /** Teaches English, only remotely. */
  irina: {id: '1007', phone: '79990000004', name: 'Ирина Власова', state: 'active'},
  /** The marketplace has switched off his profile. He still signs in, to be told so. */
  deleted: {id: '1008', phone: '79990000007', name: 'Виктор Громов', state: 'active'},
  /** Bakes cakes and sweets, on the standard tariff. */
  vera: {id: '1009', phone: '79990000020', name: 'Вера Никитина', state: 'active'},
} satisfies Record<string, Account>

/** The specialties whose orders they have answered, by account id. Who isn't named has answered none. */
export const TRADES: Record<string, number[]> = {
  [SAMPLE_ACCOUNTS.marina.id]: [101, 103, 104, 107],
  [SAMPLE_ACCOUNTS.andrey.id]: [211, 212, 213],
  [SAMPLE_ACCOUNTS.maxim.id]: [201, 202],
  [SAMPLE_ACCOUNTS.vera.id]: [603],
}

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
