/*
 * Keeps the snackbar messages that wait for their turn in one array, first in, first out. The
 * reducer pushes new entries at the end, the selector reads the entry at index 0, and dropping
 * removes that entry so that the next one takes its place.
 */
import {createAction, createReducer} from '@reduxjs/toolkit'
import {UNKNOWN_ERROR_TEXT} from '../constants/appConstants'
import type {RootState} from './types'

declare module './types' {
  interface RootState {
    UINotifications: {snackbarMessageQueue: SnackbarMessage[]}
  }
}

export const SnackbarType = {DEFAULT: 'DEFAULT', ERROR: 'ERROR'} as const

export interface SnackbarParams {
  type?: keyof typeof SnackbarType
  /** Seconds on screen. */
  timer?: number
  hideTimer?: boolean
  actionText?: string
  onActionPress?: () => void
  showOnTop?: boolean
  testID?: string
}

export interface SnackbarMessage extends SnackbarParams {
  message: string
}

/**
 * Shared by two actions so that their payloads have the same shape; left-out params become an
 * empty object.
 */
const withMessage = (message: string, params: SnackbarParams = {}) => ({payload: {message, params}})

export const showSnackbar = createAction('SHOW_SNACKBAR', withMessage)

export const addSnackbarMessageToQueue = createAction('ADD_SNACKBAR_MESSAGE_TO_QUEUE', withMessage)

export const dropFirstSnackbarMessage = createAction('DROP_FIRST_SNACKBAR_MESSAGE')

/** Shows the text as a snackbar and offers the support chat. */
export const showError = createAction('SHOW_ERROR', (options: Partial<SnackbarMessage> = {}) => ({
  payload: {...options, type: SnackbarType.ERROR, message: options.message || UNKNOWN_ERROR_TEXT},
}))

export const UINotifications = createReducer<RootState['UINotifications']>({snackbarMessageQueue: []}, on =>
  on
    .addCase(addSnackbarMessageToQueue, (state, {payload: {message, params}}) => {
      // The spread comes first, so the text wins over any `message` that params may carry.
      state.snackbarMessageQueue.push({...params, message})
    })
    .addCase(showError, (state, {payload}) => {
      // Already a whole message: `showError` has set the ERROR type over any given one and filled
      // in a missing or empty text.
      state.snackbarMessageQueue.push(payload)
    })
    .addCase(dropFirstSnackbarMessage, state => {
      // On an empty queue this changes nothing, so one drop too many does no harm.
      state.snackbarMessageQueue.shift()
    }),
)

/** The oldest message that has not been dropped. */
export const getFirstLastSnackbarMessage = (state: RootState) => state.UINotifications.snackbarMessageQueue[0]
