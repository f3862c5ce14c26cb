/*
 * Gives scroll views their sheet's openness and touch tracker, or null outside a sheet.
 */
import {createContext} from 'react'
import type {ScrollUnderFinger} from '../useScrollUnderFinger'

export const SheetContext = createContext<{isFullyOpen: boolean; scroll: ScrollUnderFinger} | null>(null)
