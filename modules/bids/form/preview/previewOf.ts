/*
 * Picks the few values that a bid form repeats about its order out of the order's full_view and
 * subjects. Each is read through optional chaining, so a missing order leaves gaps instead of
 * throwing. Preview is derived from what previewOf returns, so a field added there changes the
 * type too.
 */
import {replaceNewLinesAndReturns, upperFirst} from '@vandro/utils'
import type {OrderParam, OrderRecord} from '~/entities/order'

const REMOTE_ALLOC = 3

export const getOrderTitle = (order?: OrderRecord) =>
  upperFirst(replaceNewLinesAndReturns(order?.subjects ?? '', ', '))

export const getOrderShortPriceString = (order?: OrderRecord) => order?.full_view?.stoim_short?.s4stoim

export const getOrderMetroLines = (order?: OrderRecord) => order?.full_view?.geo?.lines ?? null

/**
 * One of the three signs is enough, but only on a 'geo' param. The text shown is then that param's
 * own label, whichever sign matched.
 */
const meansRemoteWork = ({code, label, details}: OrderParam) =>
  code === 'geo' &&
  (label === 'Дистанционно' || details?.alloc === 'дистанционно' || details?.alloc_val === REMOTE_ALLOC)

export type Preview = ReturnType<typeof previewOf>

/** What the bid form recalls of its order. */
export const previewOf = (order?: OrderRecord) => ({
  title: getOrderTitle(order),
  subtitle: getOrderShortPriceString(order),
  remoteText: order?.full_view?.params?.find(meansRemoteWork)?.label,
  metroLines: getOrderMetroLines(order),
  badges: order?.full_view?.badges?.filter(({imageKey}) => imageKey === 'GREEN_PAYMENT'),
})
