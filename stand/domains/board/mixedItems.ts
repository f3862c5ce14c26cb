/*
 * Holds, as plain data, the blocks that a board can show besides orders. Each entry of the list
 * pairs a block with a count of orders: 0 puts the stories above the first order, 3 puts the
 * premium block after the third. The entries run by rising count. The board query drops unneeded
 * blocks by their `type`, so that string decides whether a block is shown.
 */
import {PREMIUM_BENEFIT} from '../subscriptions/offerTexts'
import type {BoardItem} from './boardItem'

/**
 * Has no `below`, so whoever uses it settles its place. The object is shared by all boards and
 * must not be changed in place.
 */
export const ALL_SEEN: BoardItem = {
  __typename: 'KeSearchDivider',
  id: 'divider',
  type: 'DIVIDER',
  title: 'Вы посмотрели все новые заказы',
  button: {label: 'Посмотреть на карте', actionType: 'OPEN_MAP'},
}

/** What the marketplace puts between the orders, by the number of orders above it. */
export const MIXED_ITEMS: {below: number; item: BoardItem}[] = [
  {below: 0, item: {__typename: 'KeSearchStories', id: 'stories', type: 'STORIES'}},
  {
    below: 3,
    item: {
      __typename: 'KeSearchPremiumBlock',
      id: 'premium',
      type: 'PREMIUM_BLOCK',
      title: 'Премиум-доступ к заказам',
      description: PREMIUM_BENEFIT,
      buttonLabel: 'Подключить',
    },
  },
  {
    below: 7,
    item: {__typename: 'KeSearchAdFoxBanner', id: 'banner', type: 'AD_FOX_BANNER', adUnitId: 'board-banner'},
  },
  {
    below: 12,
    item: {
      __typename: 'KeSearchSurvey',
      id: 'survey',
      type: 'SURVEY',
      title: 'Подходят ли вам заказы?',
      surveyKey: 'ORDERS_QUALITY',
      options: [
        {type: 'NEGATIVE', title: 'Нет'},
        {type: 'NEUTRAL', title: 'Не всегда'},
        {type: 'POSITIVE', title: 'Да'},
      ],
    },
  },
  {
    below: 24,
    item: {
      __typename: 'KeSearchPremiumRepeatBlock',
      id: 'premium-repeat',
      type: 'PREMIUM_REPEAT_BLOCK',
      title: 'Премиум-доступ закончился. Продлите его, чтобы снова получать заказы раньше других',
    },
  },
  {
    below: 27,
    item: {
      __typename: 'KeSearchEmptyState',
      id: 'more-specialties',
      type: 'EMPTY_STATE',
      view: {
        title: 'Хотите больше заказов?',
        description: 'Добавьте в анкету услуги, которые вы тоже оказываете.',
        imageKey: 'SPECIALTIES',
        button: {label: 'Добавить услуги', actionType: 'specialties'},
      },
    },
  },
]
