/**
 * Called when a drag or a long press ends. A phone has taken the press away from what lies under the finger long before.
 */
export function dropPress() {}
