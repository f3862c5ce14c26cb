import type {CoveredScreens} from './contract'

/** Here a detached screen has no size: its list would lose its place, and load page after page to fill itself. */
export const coveredScreens: CoveredScreens = {canBeDetached: false}
