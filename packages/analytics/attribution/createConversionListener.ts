import {timeout} from '@vandro/ke-common/loading/timeout'
import {createManageablePromise} from '@vandro/utils'
import once from 'lodash/once'
import {attribution} from '~/platform/attribution'
import type {Conversion} from '~/platform/attribution/contract'
import {log} from './attributionLog'

/** The first profile request waits for the data. */
const CONVERSION_LIMIT_MS = 1000

/** The first result gets the ids of the installation added, where it came in time. */
export interface InstallConversionData extends Conversion {
  appsflyerId?: string | null
  /** The advertising id on iOS. */
  idfa?: string
  /** The advertising id elsewhere. */
  advertisingId?: string
}

export function createConversionListener(onDelivery: (conversion: Conversion) => void) {
  const first = createManageablePromise<InstallConversionData>()
  /** Somebody has given up waiting for the data. */
  let wasConversionError = false
  let cancel: (() => void) | undefined

  const listen = once(() => {
    const since = Date.now()
    cancel = attribution.onConversionData(conversion => {
      if (wasConversionError) {
        wasConversionError = false
        const msgData = {data: conversion, timeToGetconversionData: (Date.now() - since) / 1000}
        log('warn', 'Получили ConversionData-у, но была ошибка по таймауту', msgData)
      }
      onDelivery(conversion)
      first.res(conversion)
    })
  })

  return {
    listen,

    async getConversionData(): Promise<InstallConversionData | null> {
      try {
        return await timeout(CONVERSION_LIMIT_MS, first.promise)
      } catch (error) {
        wasConversionError = true
        log('warn', 'Не получилось получить appsflyer ConversionData', {error})
        return null
      }
    },

    cancelConversionDataListener() {
      cancel?.()
      cancel = undefined
    },
  }
}
