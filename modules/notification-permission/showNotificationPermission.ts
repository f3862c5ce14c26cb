import type {RootState} from '@vandro/ke-common/store/types'

/** Whether the app opens on the prompt to switch notifications on. The prompt is switched off for everybody. */
export const showNotificationPermission = async (_state: RootState['notificationPermission']) => false
