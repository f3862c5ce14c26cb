export enum LoadingState {
  UNKNOWN = 'unknown',
  LOADING = 'loading',
  ERROR = 'error',
  SUCCESS = 'success',
}
