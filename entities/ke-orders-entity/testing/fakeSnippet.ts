import type {KeSearchSnippet} from '../items/KeSearchSnippet'

/** For tests. */
export const fakeSnippet = (id: string, fields: Partial<KeSearchSnippet> = {}): KeSearchSnippet => ({
  id,
  type: 'SNIPPET',
  title: `Заказ ${id}`,
  lastUpdateDate: 1_700_000_000,
  ...fields,
})
