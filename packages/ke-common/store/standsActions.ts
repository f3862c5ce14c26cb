import {createAction} from '@reduxjs/toolkit'
import type {StandConfig} from '@vandro/network/config/standConfig'

/** Stores the addresses of another stand and starts the app again. */
export const saveStandsConfig = createAction<StandConfig>('SAVE_STANDS_CONFIGS')

/** Returns to the built-in addresses and starts the app again. */
export const resetStandsConfigs = createAction('RESET_STANDS_CONFIGS')
