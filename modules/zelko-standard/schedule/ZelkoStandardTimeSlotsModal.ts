/*
 * Ties the schedule portal's name to a component fetched by dynamic import.
 */
import {lazyPortal} from '~/shared/route-sheet'
import {ZELKO_STANDARD_TIME_SLOTS} from '../portalNames'

export const ZelkoStandardTimeSlotsModal = lazyPortal(
  ZELKO_STANDARD_TIME_SLOTS,
  async () => (await import('./ScheduleSheet')).ZelkoStandardTimeSlotsModalComponent,
)
