/** Shared with the app, whose build takes it from the same setting. */
export const GAME_PROOF = process.env.EXPO_PUBLIC_GAME_PROOF ?? 'pyat-na-pyat'
