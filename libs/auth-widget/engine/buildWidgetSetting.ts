/*
 * Lays the host's settings over the defaults and narrows the strategies to usable ones; nested
 * objects merge field by field, while lists are replaced.
 */
import {getOrigins} from '@vandro/network/config/buildSettings'
import mergeWith from 'lodash/mergeWith'
import type {WidgetConfig, WidgetSettings} from '../types'
import {getUsableStrategies} from './strategies'

/** A list replaces a list whole; for any other pair the usual merge goes on. */
export const mergeCustomizerReplaceArray = (current: unknown, incoming: unknown) =>
  Array.isArray(current) && Array.isArray(incoming) ? incoming : undefined

export function buildWidgetSetting(settings: WidgetSettings): WidgetConfig {
  const defaults = {
    baseUrl: getOrigins().site,
    appId: 'ZELKO',
    defaultOrderCityId: 'zlkr',
    abTests: {useMobileId: false, successDesign: 'checkIcon'},
  }
  const availableStrategies = getUsableStrategies(settings.availableStrategies)
  // The filtered list comes last so that it replaces the host's raw one. The merge changes
  // `defaults` in place, so that object has to be made anew for each call.
  return mergeWith(defaults, settings, {availableStrategies}, mergeCustomizerReplaceArray)
}
