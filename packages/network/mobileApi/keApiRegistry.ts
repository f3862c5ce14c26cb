/*
 * Keeps the client's functions in one module-level object that the getters read at each call. The
 * client's modules are imported as types alone, which leave no import at run time, so loading this
 * one doesn't load them.
 */
import {networkLogger} from '../networkLogger'
import type {ApiV2Error} from './apiErrors'
import type {apiV2RequestCreator} from './apiV2RequestCreator'
import type {ApiV2ErrorItem} from './apiV2Types'
import type {fetchKeApiV2} from './fetchKeApiV2'
import type {getApiV2RequestParamsCreator as paramsCreator} from './getApiV2RequestParamsCreator'

/** The mobile API for a package that must not load the client itself. Start-up fills the slots. */

interface Slots {
  transport: typeof fetchKeApiV2
  requestCreator: typeof apiV2RequestCreator
  requestParamsCreator: typeof paramsCreator
  errorCreator: (item: ApiV2ErrorItem) => ApiV2Error
}

const slots: Partial<Slots> = {}

/**
 * Stands in for an empty slot: it logs and returns undefined instead of throwing, so a caller that
 * awaits it gets undefined and no answer object.
 */
function uninitialized(..._args: unknown[]): undefined {
  networkLogger.error({tags: ['KE_CORE']}, 'Sending uninitialized request in ke-api-client')
}

export function setupKeApiV2(
  transport: Slots['transport'],
  requestCreator: Slots['requestCreator'],
  requestParamsCreator: Slots['requestParamsCreator'],
) {
  Object.assign(slots, {transport, requestCreator, requestParamsCreator})
}

export function setupKeApiV2Error(errorCreator: Slots['errorCreator']) {
  slots.errorCreator = errorCreator
}

/**
 * Call it at the moment of use: a result kept from before the set-up stays `uninitialized` for
 * good.
 */
export const getFetchKeApiV2 = () => slots.transport ?? uninitialized
/** @unreached */
export const getApiV2RequestCreator = () => slots.requestCreator ?? uninitialized
/** @unreached */
export const getApiV2RequestParamsCreator = () => slots.requestParamsCreator ?? uninitialized
export const getApiV2ErrorCreator = () => slots.errorCreator ?? uninitialized
