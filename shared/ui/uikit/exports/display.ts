/**
 * Exports nothing; the empty export makes this a module rather than a script.
 */
export {}
