/** Called when a drag ends. A phone has taken the press away from what lies under the finger long before. */
export function dropPress() {}
