import {GAME_PROOF} from '../stand/domains/game/proof'
import {PUSH_SENDER_SALT} from '../stand/domains/pushSender/signature'

/** Settings of a build that the marketplace of this machine has to know as well. */
export const SHARED_KEYS = {
  EXPO_PUBLIC_PUSH_SENDER_SALT: PUSH_SENDER_SALT,
  EXPO_PUBLIC_GAME_PROOF: GAME_PROOF,
}
