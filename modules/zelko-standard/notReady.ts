import type {FC} from 'react'

// The board keeps their places. They draw nothing until the standard tariff has its screens.

export const ZelkoStandardWorkScheduleEntryPoint: FC<{openStandardTimeslotsModal?: boolean}> = () => null

export const ZelkoStandardTimeSlotsModal: FC = () => null
