import type {ComponentProps} from 'react'
import {NotificationController} from '~/entities/pushes'
import {StandSettingsScreen} from '~/modules/stand-settings'

export function StandSettings(props: Omit<ComponentProps<typeof StandSettingsScreen>, 'getDeviceToken'>) {
  return <StandSettingsScreen {...props} getDeviceToken={NotificationController.getDeviceToken} />
}
