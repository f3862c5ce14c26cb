/**
 * The name by which a portal is opened, shared as one constant.
 */
export const ZELKO_STANDARD_TIME_SLOTS = 'ZelkoStandardTimeSlotsModal'
