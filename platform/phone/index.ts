/** A real phone is held by a real hand. */
export function installPhone(_extra: object) {}
