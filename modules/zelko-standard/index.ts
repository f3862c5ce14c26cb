export {ZelkoStandardTimeSlotsModal, ZelkoStandardWorkScheduleEntryPoint} from './notReady'
export {ZELKO_STANDARD_TIME_SLOTS} from './portalNames'
