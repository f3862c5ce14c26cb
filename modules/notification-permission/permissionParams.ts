/**
 * Keeps the texts and the picture of each permission prompt and finds them by type.
 */
export const PERMISSION_TYPES = {GEO: 'GEO', NOTIFICATION: 'NOTIFICATION'} as const

interface PermissionParams {
  title: string
  /**
   * In React Native, `require` of a picture gives a numeric asset id.
   */
  image: number
  mainButtonTitle: string
  secondButtonTitle: string
}

const COMMON = {image: require('./onboarding.png'), secondButtonTitle: 'Напомнить позже'}

/**
 * Keyed by plain strings, so any string may be looked up; an unknown one gives undefined.
 */
const PARAMS = new Map<string, PermissionParams>([
  [
    PERMISSION_TYPES.GEO,
    {...COMMON, title: 'Узнавайте о новых заказах \n поблизости', mainButtonTitle: 'Включить геолокацию'},
  ],
  [
    PERMISSION_TYPES.NOTIFICATION,
    {
      ...COMMON,
      title: 'Узнавайте о новых заказах \n и сообщениях от клиента',
      mainButtonTitle: 'Включить уведомления',
    },
  ],
])

export const permissionParamsFromType = (type: string) => PARAMS.get(type)
