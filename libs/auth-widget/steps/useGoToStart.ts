import {useCallback} from 'react'
import type {StrategyController} from '../engine/StrategyController'

/** Drops its arguments, so that an element may hand it straight to a button. */
export const useGoToStart = (controller: StrategyController) =>
  useCallback(() => controller.goToStart(), [controller])
