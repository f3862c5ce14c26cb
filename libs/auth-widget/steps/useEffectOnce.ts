import {useConditionalEffectOnce} from '@vandro/hooks'

/** Once in the component's life, even when React repeats its effects. */
export const useEffectOnce = (action: () => unknown) => useConditionalEffectOnce(action, true)
