import type {KeSearchSnippet} from '~/entities/ke-orders-entity'

/** For events: an order without badges sends none, rather than an empty list. */
export const badgeLabels = (order?: Pick<KeSearchSnippet, 'badges'>) =>
  order?.badges?.length ? order.badges.map(({label}) => label) : undefined
