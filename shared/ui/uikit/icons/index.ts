export type {SizedIcon} from './drawIcon'
export {Icon} from './Icon'
export * from './icons16.generated'
export * from './icons24.generated'
