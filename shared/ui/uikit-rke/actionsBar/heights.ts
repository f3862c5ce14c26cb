import {hasDisplayCutout} from '../styles/cutout'
import {INDENTS} from '../styles/INDENTS'

/** Of the bar itself. `ACTIONS_BAR_HEIGHT` adds the room that a phone with a cutout needs under it. */
export const ACTION_BAR_HEIGHT = 72

export const ACTIONS_BAR_CUTOUT_MARGIN = hasDisplayCutout() ? 2 * INDENTS.MEDIUM_PADDING : 0

/** What a screen keeps free for a bar at its very bottom. */
export const ACTIONS_BAR_HEIGHT = ACTION_BAR_HEIGHT + ACTIONS_BAR_CUTOUT_MARGIN
