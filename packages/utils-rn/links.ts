import {logger} from '@vandro/ke-logger'
import {maskLinkData} from '@vandro/utils'
import {alert} from '~/platform/alert'
import {links} from '~/platform/links'
import {IS_IOS} from './platformFlags'

/** Doesn't ask first who takes the address: a phone denies it for all the apps that this one hasn't listed. */
export async function openLink(url: string) {
  try {
    await links.open(url)
  } catch {
    // The system's own words hold the address, with all its secrets.
    throw new Error("Can't open url")
  }
}

/** For a tap on a link. Nothing is shown when there is none or no app takes it. */
export function tryOpenLink(url: string | null | undefined) {
  if (url)
    links.open(url).catch(error => logger.warn({msgData: maskLinkData({error})}, 'Failed to open a link'))
}

export const getPhoneUri = (phoneNumber: string) =>
  IS_IOS ? `telprompt:${phoneNumber.replace(/[^\d+]/g, '')}` : `tel:${phoneNumber}`

export async function callPhoneNumber(phoneNumber: string) {
  const uri = getPhoneUri(phoneNumber)
  if (await links.canOpen(uri)) await links.open(uri)
  else alert.show({title: 'Формат этого номера не поддерживается'})
}

export const goToSettingsIos = () => links.open('app-settings:')
