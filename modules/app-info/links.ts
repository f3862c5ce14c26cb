/*
 * Builds the addresses of the help site and the legal documents from the configured origins.
 */
import {getOrigins} from '@vandro/network/config/buildSettings'

/**
 * Read once, when the module loads, so a later change of the origins would not reach these
 * constants.
 */
const {site, helpSite, mapSite} = getOrigins()

export const INTERCOM_FAQ_LINK = `${helpSite}/ru`

export const RECOMENDATION_TECHNOLOGIES_LINK = `${site}/documents/recommendation-algorithms/`

export const LEGAL_LINKS = [
  {text: 'Политика конфиденциальности', url: `${site}/documents/privacy-policy/`},
  {text: 'Условия использования', url: `${site}/documents/terms-of-use/`},
  {text: 'Публичная оферта', url: `${site}/documents/raznoe/`},
  {text: 'Условия использования Яндекс.Карты', url: `${mapSite}/legal/maps_termsofuse`},
  {
    text: 'На информационном ресурсе применяются рекомендательные технологии',
    url: RECOMENDATION_TECHNOLOGIES_LINK,
  },
]
