import {CONTAINER_TYPE_MSNGR_ADMIN_PREP} from '@vandro/ke-common/constants/appConstants'

export const isChatTypeOrderSupportChat = (type?: string) => type === CONTAINER_TYPE_MSNGR_ADMIN_PREP
