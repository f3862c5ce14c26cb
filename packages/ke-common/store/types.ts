import type {Middleware, Store, ThunkAction, ThunkDispatch, UnknownAction} from '@reduxjs/toolkit'

/**
 * The state of the action store. Each key is declared beside its reducer:
 * `declare module '@vandro/ke-common/store/types' { interface RootState { … } }`; `app/store` gathers the reducers.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the keys fill it.
export interface RootState {}

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>

export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>

export type AppStore = Omit<Store<RootState>, 'dispatch'> & {dispatch: AppDispatch}

export type AppMiddleware = Middleware<object, RootState, AppDispatch>
