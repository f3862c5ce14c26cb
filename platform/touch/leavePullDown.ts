export interface Scrollable {
  getScrollableNode(): unknown
}

/**
 * Leaves a finger that pulls a list down over its top to the gestures around the list; returns what ends that.
 * On a phone they follow the finger anyway.
 */
export function leavePullDown(_scrollable: Scrollable) {
  return () => {}
}
