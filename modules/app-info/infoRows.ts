import {APP_VER} from '@vandro/ke-common/release/versions'
import {deviceInfo} from '~/platform/deviceInfo'
import {updates} from '~/platform/updates'

export interface InfoRow {
  name: string
  value: string
}

const yesOrNo = (flag: boolean) => (flag ? 'да' : 'нет')

export const getAppRows = (): InfoRow[] => [
  {name: 'Номер сборки', value: deviceInfo.buildNumber()},
  {name: 'Версия сборки', value: deviceInfo.nativeVersion()},
  {name: 'Версия пакета', value: APP_VER},
]

export function getUpdateRows(isPending: boolean): InfoRow[] {
  const launch = updates.launch()
  return [
    {name: '', value: 'Обновление'},
    {name: '', value: launch.updateId ?? ''},
    {name: 'runtimeVersion', value: launch.runtimeVersion ?? ''},
    {name: 'channel', value: launch.channel ?? ''},
    {name: 'isEnabled', value: yesOrNo(launch.isEnabled)},
    {name: 'isEmbeddedLaunch', value: yesOrNo(launch.isEmbedded)},
    {name: 'isUpdatePending', value: yesOrNo(isPending)},
    {name: 'isEmergencyLaunch', value: yesOrNo(launch.isEmergency)},
    {name: 'emergencyLaunchReason', value: launch.emergencyReason ?? ''},
  ]
}

/**
 * What the specialist pastes into a message to support. Its form is fixed, with the colon before a value without a name
 * and the blanks between the sections.
 */
export const rowsAsText = (...sections: InfoRow[][]) =>
  sections.map(rows => rows.map(({name, value}) => `${name}: ${value}`).join('\n')).join(' \n ')
