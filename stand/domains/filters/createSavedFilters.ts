/*
 * Keeps one filter for each account id in memory: saving replaces the whole earlier filter, and an
 * account without one reads as an empty filter.
 */
import type {KeSearchFrontFiltersInput} from '@vandro/network/schema.generated'

/** The board filter that each specialist saved. */
export function createSavedFilters() {
  const filters = new Map<string, KeSearchFrontFiltersInput>()

  return {
    of: (accountId: string): KeSearchFrontFiltersInput => filters.get(accountId) ?? {},
    save(accountId: string, filter: KeSearchFrontFiltersInput) {
      filters.set(accountId, filter)
    },
  }
}
