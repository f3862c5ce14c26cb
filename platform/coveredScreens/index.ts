/*
 * Allows a covered screen to be taken out of the drawing here.
 */
import type {CoveredScreens} from './contract'

export const coveredScreens: CoveredScreens = {canBeDetached: true}
