import {keys} from '@vandro/utils'
import type {StrategyType} from '../types'

interface StrategyConfig {
  /** Goes through a provider's page, or through the host's own social login. */
  isSocNetWithPopup?: boolean
  /** That page opens as a small centred window. */
  isPopupInModal: boolean
  /** Takes the strategy off the widget's list. */
  disabled?: boolean
}

const WITH_POPUP = {isSocNetWithPopup: true, isPopupInModal: false}
const WITHOUT_POPUP = {isSocNetWithPopup: false, isPopupInModal: false}

/** In the order in which the widget offers them unless its host names others. */
export const strategiesConfig: Record<StrategyType, StrategyConfig> = {
  vk: WITH_POPUP,
  fb: WITH_POPUP,
  linkVk: WITH_POPUP,
  linkFb: WITH_POPUP,
  yandex: WITHOUT_POPUP,
  phone: WITHOUT_POPUP,
  google: WITH_POPUP,
  apple: WITH_POPUP,
  mtsId: WITH_POPUP,
  mtsMobileId: WITHOUT_POPUP,
  changePhone: {isPopupInModal: false},
  linkApple: WITH_POPUP,
  linkGo: WITH_POPUP,
  password: WITHOUT_POPUP,
  wbId: {isSocNetWithPopup: true, isPopupInModal: true},
  email: WITHOUT_POPUP,
}

export const KNOWN_SUPPORTED_STRATEGIES: readonly StrategyType[] = [
  'apple',
  'changePhone',
  'fb',
  'google',
  'linkApple',
  'linkFb',
  'linkGo',
  'linkVk',
  'mtsId',
  'mtsMobileId',
  'password',
  'phone',
  'vk',
  'wbId',
  'yandex',
  'email',
]

export const isKnownSupportedStrategy = (name: string | undefined): name is StrategyType =>
  KNOWN_SUPPORTED_STRATEGIES.some(known => known === name)

/** Nothing for a strategy that is newer than the widget. */
export const getStrategyConfig = (name: string | undefined) =>
  isKnownSupportedStrategy(name) ? strategiesConfig[name] : undefined

export const getUsableStrategies = (names: readonly string[] = keys(strategiesConfig)) =>
  names.filter(isKnownSupportedStrategy).filter(type => !strategiesConfig[type].disabled)

const LINKED_NETWORKS: Partial<Record<StrategyType, string>> = {
  linkVk: 'vk',
  linkApple: 'apple',
  linkGo: 'go',
}

export const getSocNetFromLinkStrategy = (strategy: StrategyType) => LINKED_NETWORKS[strategy]
