/*
 * Holds what the subscription's screens and requests share: the names of the server's actions, the
 * profile id, and the ways to show and to log a failure. Showing and logging are separate, so a
 * caller can log an error without a toast.
 */
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {showToast} from '~/shared/ui/uikit'

/** What the server's buttons ask for. */
export const COMFORT_ACTION = {
  AUTOBILL_ENABLE: 'ZELKO_COMFORT_SUBSCRIPTION_AUTOBILL_ENABLE',
  AUTOBILL_DISABLE: 'ZELKO_COMFORT_SUBSCRIPTION_AUTOBILL_DISABLE',
  CLOSE_MODAL: 'ZELKO_COMFORT_CLOSE_MODAL',
  TURN_OFF_PROMOTION: 'ZELKO_COMFORT_SUBSCRIPTION_TURNOFF_LISTING_PROMOTION',
  CHOOSE_PAYMENT_METHOD: 'ZELKO_COMFORT_CHOOSE_PAYMENT_METHOD',
  PROLONGATE: 'ZELKO_COMFORT_PREP_PRONLONGATE',
  OPEN_LINK: 'OPEN_DEEPLINK_OR_URL',
  DOWNLOAD: 'ZELKO_COMFORT_DOWNLOAD',
  OPEN_DOWNLOAD_MODAL: 'ZELKO_COMFORT_OPEN_DOWNLOAD_MODAL',
} as const

/**
 * Reads the store directly, so it works outside components too. It gives the id at the moment of
 * the call and doesn't follow later changes.
 */
export const getPrepId = () => getDefaultStore().get(profileIdAtom)

/**
 * An empty message gets the general text as well, which ?? would let through.
 */
export const showSavingFailure = (message?: string | null) =>
  showToast(message || 'Что-то пошло не так, повторите позже', {design: 'danger'})

export const logFailure = (error: unknown, message: string) =>
  chooseErrorLogLevel({error, msgData: {error}, tags: [DomainEnum.KE_PROFILE]}, message)
