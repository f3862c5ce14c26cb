/*
 * Keeps the rows of the help tab and their loading flag in the store; the two actions are
 * independent, so new rows don't end the loading.
 */
import {createAction, createReducer} from '@reduxjs/toolkit'
import type {RootState} from '@vandro/ke-common/store/types'
import type {HelpItem} from './mobileMethods'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    help: {items: HelpItem[] | null; isLoading: boolean}
  }
}

export const gotHelp = createAction<HelpItem[]>('GOT_HELP')
export const helpIsLoading = createAction<boolean>('HELP_IS_LOADING')

/**
 * `items` is null until the first rows arrive, which differs from an empty list.
 */
export const helpReducers = createReducer<RootState['help']>({items: null, isLoading: false}, on =>
  on
    .addCase(gotHelp, (help, {payload}) => {
      help.items = payload
    })
    .addCase(helpIsLoading, (help, {payload}) => {
      help.isLoading = payload
    }),
)
