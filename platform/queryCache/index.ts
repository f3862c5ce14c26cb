import type {QuietQueryCache} from './contract'

export const quietQueryCache: QuietQueryCache = () => {}
