/**
 * Names the images and actions of an empty state, each set as a constant object with a type of the
 * same name that is the union of its values. The supported actions are taken from the action
 * object, so an entry added there is supported at once.
 */
export const EmptyStateImageKey = {
  DEFAULT: 'DEFAULT',
  LOUPE: 'LOUPE',
  FILTERS: 'FILTERS',
  FULLTEXT: 'FULLTEXT',
  MAP: 'MAP',
  SPECIALTIES: 'SPECIALTIES',
  BAN: 'BAN',
  ZELKO_STANDARD_EMPTY_WORKING_HOURS: 'ZELKO_STANDARD_EMPTY_WORKING_HOURS',
  ZELKO_STANDARD_EMPTY_STATE: 'ZELKO_STANDARD_EMPTY_STATE',
} as const

export type EmptyStateImageKey = (typeof EmptyStateImageKey)[keyof typeof EmptyStateImageKey]

/**
 * Compare by value, since a key can differ from it: `ZELKO_STANDARD_EMPTY_WORKING_HOURS` is
 * 'set_schedule'.
 */
export const BoardEmptyStateActionType = {
  FILTER: 'filter',
  ZOOM: 'zoom',
  SPECIALTIES: 'specialties',
  SUPPORT: 'support',
  OPEN_MAP: 'open_map',
  /** At twice the radius. */
  OPEN_MAP_2R: 'open_map_2r',
  RESET_SEARCH: 'reset_search',
  ZELKO_STANDARD_EMPTY_WORKING_HOURS: 'set_schedule',
} as const

export type BoardEmptyStateActionType =
  (typeof BoardEmptyStateActionType)[keyof typeof BoardEmptyStateActionType]

/** An empty state whose action is not among these shows no button. */
export const KeBoardEmptyStateSupportedActions = Object.values(BoardEmptyStateActionType)
