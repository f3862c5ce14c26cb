import {DomainEnum, logger} from '@vandro/ke-logger'
import {getOrigins} from '@vandro/network/config/buildSettings'
import {openLink, platformSelect} from '@vandro/utils-rn'

export const getAppStoreLink = () =>
  platformSelect({
    ios: process.env.EXPO_PUBLIC_APP_STORE_URL || `${getOrigins().site}/store/ios`,
    android: process.env.EXPO_PUBLIC_GOOGLE_PLAY_URL || `${getOrigins().site}/store/android`,
  })

export async function openStorePage() {
  try {
    await openLink(getAppStoreLink())
  } catch (error) {
    logger.error(
      {msgData: {error}, tags: [DomainEnum.KE_CORE]},
      'Не удалось открыть страницу приложения в магазине',
    )
  }
}
