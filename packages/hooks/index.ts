export {useDebounce, useDebouncedCallback} from './debounce'
export {
  useConditionalEffectOnce,
  useInvokeOnce,
  useIsFirstRender,
  useMount,
  useOnFirstRender,
  useUpdateEffect,
} from './firstRender'
export {renderSafely} from './renderSafely'
export {useAsTimePasses} from './useAsTimePasses'
export {useBool} from './useBool'
export {useCountdownTimer} from './useCountdownTimer'
export {useDeferredTrue} from './useDeferredTrue'
export {useDesyncedState} from './useDesyncedState'
export {useIsMounted} from './useIsMounted'
export {useMergeState} from './useMergeState'
export {usePersistCallback} from './usePersistCallback'
export {usePrevious} from './usePrevious'
export {useQueue} from './useQueue/useQueue'
export {useResetValueOnDefaultChange} from './useResetValueOnDefaultChange'
export {equalizeArrays, equalizeFields, moreThanPrevious, selectFields} from './useSelect/fields'
export {useSelect, useSelectFields} from './useSelect/useSelect'
export {useThrottledCallback} from './useThrottledCallback'
export {useTimeStampedName} from './useTimeStampedName'
export {useWriteOnce} from './useWriteOnce'
