/*
 * Supplies the promotional parts of the chat list: banners looked up by account id, and a counter
 * of first bids that is built anew from the bid count handed in. Both are tied to particular
 * sample accounts, so a different account gets no banner and a null counter.
 */
import type {KeMessengersListBanner, KeNewbieBidCounter} from '@vandro/network/schema.generated'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {PREMIUM_BENEFIT} from '../subscriptions/offerTexts'

const {marina, polina, vera} = SAMPLE_ACCOUNTS

/** By account, each for what it doesn't have yet. The others get none. */
export const LIST_BANNERS: Record<string, KeMessengersListBanner> = {
  [marina.id]: {
    type: 'CHATS_BANNER_TYPE_PREMIUM',
    title: 'Премиум-доступ',
    subtitle: PREMIUM_BENEFIT,
    label: 'Месяц выгоднее на 25\u00A0%',
  },
  [vera.id]: {
    type: 'CHATS_BANNER_TYPE_AUTO_SELECTION',
    title: 'Рекомендации клиентам',
    subtitle: 'Предложим вас клиентам, и они напишут сами',
    label: 'Новое',
  },
}

/**
 * Serves both as the goal shown and as the limit for hiding. The comparison is strict: with 10
 * bids the counter still stands at 10 of 10, and with 11 isNeedHide becomes true.
 */
const COUNTED_BIDS = 10

/** Polina is the newcomer. */
export function newbieBidCounter(accountId: string, currentBidCount: number): KeNewbieBidCounter | null {
  if (accountId !== polina.id) return null
  return {
    isNeedHide: currentBidCount > COUNTED_BIDS,
    counter: {
      title: 'Ваши первые отклики',
      description: 'Обычно первый заказ получают после 7–10 откликов',
      maxBidCount: COUNTED_BIDS,
      currentBidCount,
    },
    textBlocks: [
      {
        title: 'Отвечайте быстро',
        text: 'Клиенты чаще выбирают тех, кто написал в первые полчаса.',
        backgroundColor: 'BLUE',
        icon: 'LIGHTNING_ICON',
      },
    ],
    buttons: [{label: 'Понятно', isNeedClose: true, backgroundColor: 'BLACK'}],
  }
}
