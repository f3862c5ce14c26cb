/*
 * Builds the address that `iconUri` puts before an icon's size and name.
 */
import {getCDNUrl} from '@vandro/utils/cdn'

export const UIKIT_BUCKET = 'uikit'

export const CDN_BASE_URL = getCDNUrl(`${UIKIT_BUCKET}/icons`)
