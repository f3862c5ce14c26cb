/*
 * Tells whether an address can be shown on a map, and opens a point in a maps app. Android gets a
 * single `geo:` link, while iOS looks for two known apps and falls back to the system's maps. A
 * failure to open is logged as a warning and goes no further.
 */
import {METRO_ADDRESS_ACCURACY} from '@vandro/ke-common/constants/appConstants'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {IS_IOS, tryOpenLink} from '@vandro/utils-rn'
import {actionSheet} from '~/platform/actionSheet'
import {links} from '~/platform/links'

type Degrees = number | string

/** iOS always has its own maps. */
export const canOpenMapApplication = async () => IS_IOS || links.canOpen('geo:')

/**
 * An address with metro accuracy is refused even with both coordinates. A missing `prcn` becomes
 * the string 'undefined' and passes.
 */
export const canDisplayMap = (address?: {lat?: Degrees; lon?: Degrees; prcn?: string} | null) =>
  Boolean(address?.lat && address.lon) && String(address?.prcn) !== METRO_ADDRESS_ACCURACY

/** Hands a point to a maps app of the phone. Never rejects. */
export async function openAddressInOtherApp(lat: Degrees, lon: Degrees, title = '') {
  try {
    if (IS_IOS) await openOnIos(lat, lon)
    else await links.open(`geo:${lat},${lon}?q=${lat},${lon}(${title})`)
  } catch (error) {
    logger.warn(
      {error, tags: [DomainEnum.KE_CORE]},
      `${LogTags.Geo} Не удалось открыть адрес в стороннем приложении`,
    )
  }
}

/** Android offers the choice of an app by itself. */
async function openOnIos(lat: Degrees, lon: Degrees) {
  // Mind the order: `pt` takes the longitude first, the other links the latitude.
  const apps = [
    {
      title: 'Яндекс Карты',
      url: `yandexmaps://${process.env.EXPO_PUBLIC_MAPS_APP_HOST}/?pt=${lon},${lat}&z=13&l=map`,
    },
    {title: 'Яндекс Навигатор', url: `yandexnavi://show_point_on_map?lat=${lat}&lon=${lon}&zoom=13`},
  ]
  const canOpen = await Promise.all(apps.map(({url}) => links.canOpen(url)))
  // `Promise.all` keeps the order of `apps`, so the indexes match.
  const installed = apps.filter((_, index) => canOpen[index])
  if (installed.length < apps.length)
    return links.open(installed[0]?.url ?? `maps:${lat},${lon}?q=${lat},${lon}&z=16`)

  // Reached only with both apps installed. Cancel has index 2, where `apps` has no entry, and a
  // missing index is treated as Cancel.
  actionSheet.show({options: [...apps.map(({title}) => title), 'Отмена'], cancelIndex: apps.length}, index =>
    tryOpenLink(apps[index ?? apps.length]?.url),
  )
}
