// Each takes a creator of thunks and gives one of the same arguments, so they nest:
// `withErrorLogging('…')(withLoadingIndicator(setState)(loadAlbums))`.
export * from './after'
export * from './before'
export * from './loadingIndicators'
export * from './onError'
export * from './withPerformanceLogging'
