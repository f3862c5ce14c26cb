import {IS_IOS} from '@vandro/utils-rn'
import {links} from '~/platform/links'

/** iOS always has its own maps. */
export const canOpenMapApplication = async () => IS_IOS || links.canOpen('geo:')
