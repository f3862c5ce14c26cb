import {digitsOnly} from '@vandro/utils'
import type {RangeFilterValue} from '~/entities/ke-orders-entity'

const MOST_DIGITS = 8

export const EMPTY_RANGE: RangeFilterValue = {fromValue: '', toValue: ''}

const cleanBound = (text: string) => digitsOnly(text).slice(0, MOST_DIGITS)

/** What is counted and saved of the typed or pasted texts. */
export const cleanRange = ({fromValue, toValue}: RangeFilterValue): RangeFilterValue => ({
  fromValue: cleanBound(fromValue),
  toValue: cleanBound(toValue),
})
