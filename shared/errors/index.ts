export {DefaultErrorFallbackAnimation} from './DefaultErrorFallbackAnimation'
export {ErrorBoundary} from './ErrorBoundary'
export {ErrorHandler} from './ErrorHandler'
export {NetworkError} from './NetworkError'
