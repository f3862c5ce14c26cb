import {convertTimestampToInformativeString, isTestEnv} from '@vandro/utils'
import type {KeSearchSnippet} from '~/entities/ke-orders-entity'
import {getSnippetPriceString} from '~/entities/ke-orders-entity'

const SPOKEN_LENGTH = 120

/** A long description is spoken up to the end of a sentence, or else without the last of its first 120 letters. */
function shorten(description: string) {
  if (description.length <= SPOKEN_LENGTH) return description
  const beginning = description.slice(0, SPOKEN_LENGTH)
  const sentenceEnd = beginning.lastIndexOf('. ')
  return beginning.slice(0, sentenceEnd < 0 ? SPOKEN_LENGTH - 1 : sentenceEnd)
}

export function getOrderCardAccessibilityLabel(order: KeSearchSnippet) {
  // The tests of a test build find a card by its label.
  if (isTestEnv) return order.id
  const {title, price, description, clientInfo, isReposted, lastUpdateDate} = order
  const parts = [
    title ? `Заказ - ${title}` : 'Заказ',
    getSnippetPriceString(price),
    description && `Описание - ${shorten(description)}`,
    clientInfo?.name && `Имя клиента - ${clientInfo.name}`,
    `Заказ был ${isReposted ? 'обновлен' : 'создан'} ${convertTimestampToInformativeString(lastUpdateDate)}`,
  ]
  return parts.filter(Boolean).join('. ')
}

export const getOrderCardAccessibilityHint = () => 'Перейти в заказ'
