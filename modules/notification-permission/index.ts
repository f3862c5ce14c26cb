export {
  NOTIFICATION_BANNER_SHOWN,
  notificationBannerShown,
  notificationPermissionReducers,
} from './notificationPermission'
export {PermissionScreen} from './PermissionScreen'
export {showNotificationPermission} from './showNotificationPermission'
