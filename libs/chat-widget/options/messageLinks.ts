import {normalizeUri} from '@vandro/utils'
import {getPhoneUri} from '@vandro/utils-rn'
import type {MessageAction} from '~/libs/chat-widget-core'
import {links} from '~/platform/links'

const TEL = 'tel:'

/** The text of the failure is what the specialist gets to see. */
async function open(address: string, failure: string) {
  try {
    await links.open(address)
    return true
  } catch (cause) {
    throw new Error(failure, {cause})
  }
}

const dial = (phone: string) => open(getPhoneUri(phone), 'Не удалось позвонить по номеру')

const openUrl = (url: string) => open(normalizeUri(url), 'Не удалось открыть ссылку')

export const openMessageLink = (href: string) =>
  href.startsWith(TEL) ? dial(href.slice(TEL.length)) : openUrl(href)

/** True for an action that it has performed, nothing for one that isn't its kind. */
export async function defaultMessageActionHandler(action: MessageAction) {
  if (action.type === 'call' && action.phone) return dial(action.phone)
  if ((action.type === 'deeplink' || action.type === 'url') && action.url) return openUrl(action.url)
  return undefined
}
