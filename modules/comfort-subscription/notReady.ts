import type {FC} from 'react'

// The board keeps their places. They draw nothing until the subscription has its screens.

export const ZelkoComfortSubscriptionEntryPointIcon: FC<{iconUrl: string; showDiscount: boolean}> = () => null

export const ZelkoStandardPromoBanner: FC<{customSubtext?: string}> = () => null
