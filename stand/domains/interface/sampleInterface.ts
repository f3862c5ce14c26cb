import {SAMPLE_ACCOUNTS} from '../../accounts'

export interface Interface {
  /** Codes of the profile items that were checked and not yet looked at. */
  activeModerations: string[]
  /** A message over the whole app, until it is closed. */
  message?: {type: string; title: string; caption: string; button: string}
  hasNewOrdersPicture?: boolean
}

/** By account id. Nothing waits for the accounts that are missing. */
export const SAMPLE_INTERFACES: Record<string, Interface> = {
  [SAMPLE_ACCOUNTS.marina.id]: {activeModerations: ['ugc2', 'oio']},
  [SAMPLE_ACCOUNTS.andrey.id]: {
    activeModerations: ['name'],
    hasNewOrdersPicture: true,
    message: {
      type: 'debt_reminder',
      title: 'На балансе минус',
      caption: 'Пополните баланс, чтобы снова откликаться на заказы. Переписка с клиентами доступна и так.',
      button: 'Понятно',
    },
  },
}
