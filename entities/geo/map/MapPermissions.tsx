import {useMount} from '@vandro/hooks'
import {NBSP, noop} from '@vandro/utils'
import {IS_ANDROID} from '@vandro/utils-rn'
import {type Ref, useImperativeHandle, useState} from 'react'
import {permissions} from '~/platform/permissions'
import type {PermissionStatus} from '~/platform/permissions/contract'
import {Button, ButtonsGroup, Popup} from '~/shared/ui/uikit'

const MAP_PERMISSION_ALLOW_BUTTON_LOCATOR = 'map_permission_allow_button'
const MAP_PERMISSION_LATER_BUTTON_LOCATOR = 'map_permission_later_button'

/** What the prompt does when it is mounted. */
export enum CheckPermissionsBehaviour {
  /** Locates the phone, or offers to ask for the permission. */
  DEFAULT = 'default',
  ONLY_BY_USER_REQUEST = 'only_by_user_request',
  /** Locates the phone, or tells the host that it can't. */
  ORDERS_MAP = 'orders_map',
}

export interface MapPermissionsHandle {
  /** For the host's button that leads to the phone's position. */
  checkPermissions(): void
}

interface Props {
  ref?: Ref<MapPermissionsHandle>
  checkPermissionsBehaviour?: CheckPermissionsBehaviour
  /** The asking screen, for analytics. */
  routeName: string
  checkGeoPermission(): Promise<PermissionStatus>
  requestGeoPermission(routeName: string, withBackground: boolean): Promise<PermissionStatus>
  /** The permission is there: the host may ask for the position. Tells whether a person wants to see it, or the map opens. */
  onCurrentLocationRequest(isWanted: boolean): void
  onPermissionsNotGranted?(): void
}

const TEXTS = {
  asking: {
    title: 'Разрешите определять ваше местоположение',
    subtitle:
      `Приложение Зелко будет использовать ваше местоположение, чтобы предлагать близкие к${NBSP}вам заказы, ` +
      'даже когда приложение не используется.',
    button: 'Разрешить',
  },
  settings: {
    title: `Разрешите доступ к${NBSP}вашему местоположению`,
    subtitle: `Это можно сделать в${NBSP}настройках устройства.`,
    button: 'Настройки',
  },
}

type Form = keyof typeof TEXTS

/** Gets the permission to locate the phone for a map. It draws nothing but its popup. */
export function MapPermissions({
  ref,
  checkPermissionsBehaviour: behaviour = CheckPermissionsBehaviour.DEFAULT,
  routeName,
  checkGeoPermission,
  requestGeoPermission,
  onCurrentLocationRequest,
  onPermissionsNotGranted,
}: Props) {
  // The form outlives the closing, so that the texts stay while the popup fades out.
  const [{form, isOpen}, setPopup] = useState<{form: Form; isOpen: boolean}>({form: 'asking', isOpen: false})
  const show = (next: Form) => setPopup({form: next, isOpen: true})
  const close = () => setPopup({form, isOpen: false})

  async function requestAndGetLocation() {
    const status = await requestGeoPermission(routeName, true)
    if (status === 'granted') onCurrentLocationRequest(true)
    else if (IS_ANDROID && status === 'blocked') show('settings')
    else if (IS_ANDROID && status === 'denied') show('asking')
  }

  async function checkOnMount() {
    const status = await checkGeoPermission()
    if (status === 'granted') onCurrentLocationRequest(false)
    else if (behaviour === CheckPermissionsBehaviour.ORDERS_MAP) onPermissionsNotGranted?.()
    else if (status === 'denied') show('asking')
  }

  async function checkOnRequest() {
    const status = await checkGeoPermission()
    if (status === 'granted') onCurrentLocationRequest(true)
    else if (status === 'blocked') show('settings')
    else if (status === 'denied') {
      // An iPhone asks only once, so the reason comes first, unless it was told when the map appeared.
      if (IS_ANDROID || behaviour === CheckPermissionsBehaviour.DEFAULT) await requestAndGetLocation()
      else show('asking')
    }
  }

  useMount(() => {
    if (behaviour !== CheckPermissionsBehaviour.ONLY_BY_USER_REQUEST) checkOnMount().catch(noop)
  })
  useImperativeHandle(ref, () => ({checkPermissions: () => void checkOnRequest().catch(noop)}))

  function allow() {
    close()
    const asking = form === 'asking' ? requestAndGetLocation() : permissions.openSettings('application')
    asking.catch(noop)
  }

  const {title, subtitle, button} = TEXTS[form]
  return (
    <Popup
      visible={isOpen}
      title={title}
      subtitle={subtitle}
      insetsBottom
      onClose={close}
      buttons={
        <ButtonsGroup>
          <Button testID={MAP_PERMISSION_LATER_BUTTON_LOCATOR} variant="secondary" onPress={close}>
            Позже
          </Button>
          <Button testID={MAP_PERMISSION_ALLOW_BUTTON_LOCATOR} variant="primaryDark" onPress={allow}>
            {button}
          </Button>
        </ButtonsGroup>
      }
    />
  )
}
