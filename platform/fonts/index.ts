import type {Fonts} from './contract'

/** A phone knows the fonts before any script runs: they are built into the app ("expo-font" in app.json). */
export const fonts: Fonts = {register() {}}
