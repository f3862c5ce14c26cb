import {SAMPLE_ACCOUNTS} from '../../accounts'

export interface Interface {
  /** Codes of the profile items that were checked and not yet looked at. */
  activeModerations: string[]
  /** A message over the whole app, until it is closed. */
  message?: {type: string; title: string; caption: string; button: string}
  hasNewOrdersPicture?: boolean
  isRefillForbidden?: boolean
}

/** By account id. Nothing waits for the accounts that are missing. */
export const SAMPLE_INTERFACES: Record<string, Interface> = {
  [SAMPLE_ACCOUNTS.marina.id]: {activeModerations: ['ugc2', 'oio']},
  [SAMPLE_ACCOUNTS.andrey.id]: {
    activeModerations: ['name'],
    hasNewOrdersPicture: true,
  },
  [SAMPLE_ACCOUNTS.irina.id]: {
    activeModerations: [],
    message: {
      type: 'top_up_promo',
      title: 'Бонусы за пополнение',
      caption: 'Пополните баланс больше чем на 1000 ₽ и оплачивайте бонусами до половины отклика.',
      button: 'Понятно',
    },
  },
}
