import {logger} from '@vandro/ke-logger'
import {maskLinkData} from '@vandro/utils'
import {alert} from '~/platform/alert'
import {links} from '~/platform/links'
import {IS_IOS} from './platformFlags'

export async function openLink(url: string) {
  if (!(await links.canOpen(url))) throw new Error("Can't open url")
  await links.open(url)
}

/** For a tap on a link. Nothing is shown when there is none or no app takes it. */
export function tryOpenLink(url: string | null | undefined) {
  if (url)
    openLink(url).catch(error => logger.warn({msgData: maskLinkData({error})}, 'Failed to open a link'))
}

export const getPhoneUri = (phoneNumber: string) =>
  IS_IOS ? `telprompt:${phoneNumber.replace(/[^\d+]/g, '')}` : `tel:${phoneNumber}`

export async function callPhoneNumber(phoneNumber: string) {
  const uri = getPhoneUri(phoneNumber)
  if (await links.canOpen(uri)) await links.open(uri)
  else alert.show({title: 'Формат этого номера не поддерживается'})
}

export const goToSettingsIos = () => links.open('app-settings:')
