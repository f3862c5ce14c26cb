import {noop} from '@vandro/utils'
import {obtainGeoPermission} from '~/entities/geo'
import {permissions} from '~/platform/permissions'
import {ActionToastWithButton, Typography} from '~/shared/ui/uikit'

const MODES = {
  request: {buttonText: 'Разрешить', act: () => obtainGeoPermission('OrdersBoard', true)},
  settings: {buttonText: 'Настройки', act: () => permissions.openSettings('application')},
}

interface Props {
  /** "settings" once the system no longer lets the app ask. */
  mode: keyof typeof MODES
  onPress(): void
}

/** The misspelt name is kept: the reports have it too. */
export function GeoPermissoinToast({mode, onPress}: Props) {
  const {buttonText, act} = MODES[mode]

  function allow() {
    onPress()
    act().catch(noop)
  }

  return (
    <ActionToastWithButton buttonText={buttonText} onPress={allow}>
      <Typography font="HeadingXS">Разрешите доступ к местоположению</Typography>
      <Typography>{'\nТогда найдём заказы рядом с вами.\nПока нашли заказы рядом с домом'}</Typography>
    </ActionToastWithButton>
  )
}
