import type {AppHand} from './contract'

/** A real phone is held by a real hand. */
export function installPhone(_appHand: AppHand) {}
