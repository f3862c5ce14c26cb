export const MICRO_BOTTOM_SHEET_BORDER_RADIUS = 28
export const MICRO_BOTTOM_SHEET_BORDER_RADIUS_SMALL = 24
export const SMALL_SCREEN_FULLSCREEN_BOTTOM_SHEET_BORDER_RADIUS = 0
export const MICRO_BOTTOM_SHEET_HANDLE_HEIGHT = 40
export const MICRO_BOTTOM_SHEET_HANDLE_TOP = 10
export const MICRO_BOTTOM_SHEET_HANDLE_UPSCALED_HEIGHT = 56

/** The content's background reaches this far under the handle, so that no seam shows between the two. */
export const HANDLE_OVERLAP = 2

/** A position is how far the sheet is pushed down. */
export const OPEN_POSITION = 0
/** Far below any screen: where a sheet waits until its height is known. */
export const HIDDEN_POSITION = 9999

/** Not `display: none`: a sheet and its lists would lose their sizes, and the lists their places. */
export const OUT_OF_SIGHT = {transform: [{translateX: -10_000}]}

export enum ANIMATION_STATE {
  IDLE,
  RUNNING,
}

export enum ANIMATION_SOURCE {
  NONE,
  /** The opening. */
  MOUNT,
  /** The closing. */
  USER,
  /** The way back after a drag. */
  GESTURE,
}

export enum SHEET_STATE {
  CLOSED,
  EXTENDED,
  TRANSITIONING,
}

export enum SCROLLABLE_STATE {
  LOCKED,
  UNLOCKED,
}

export enum SCROLLABLE_TYPE {
  UNDETERMINED,
  SCROLLVIEW,
  FLATLIST,
  VIRTUALIZEDLIST,
}

export enum GESTURE_SOURCE {
  UNDETERMINED,
  CONTENT,
  HANDLE,
}
