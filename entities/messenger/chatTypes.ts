import {CONTAINER_TYPE_MSNGR_ADMIN_PREP} from '@vandro/ke-common/appConstants'

export const isChatTypeOrderSupportChat = (type?: string) => type === CONTAINER_TYPE_MSNGR_ADMIN_PREP
