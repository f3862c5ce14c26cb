import {CDN_ORIGIN} from '@vandro/utils/cdn'

export const UIKIT_BUCKET = 'uikit'

export const CDN_BASE_URL = `${CDN_ORIGIN}/${UIKIT_BUCKET}/icons`
