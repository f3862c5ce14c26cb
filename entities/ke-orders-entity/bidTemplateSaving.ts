/*
 * Defines a Redux Toolkit action whose payload wraps the saving flag in an object, under an
 * exported type.
 */
import {createAction} from '@reduxjs/toolkit'

export const SET_IS_BID_TEMPLATE_SAVING = 'SET_IS_BID_TEMPLATE_SAVING'

/** `modules/bids` keeps the flag. */
export const setIsBidTemplateSaving = createAction(
  SET_IS_BID_TEMPLATE_SAVING,
  (isBidTemplateSaving: boolean) => ({
    payload: {isBidTemplateSaving},
  }),
)
