import {upperFirst} from '@vandro/utils'

/** Unlike `upperSnakeCaseToCamelCase` it drops every underscore, also one before a digit. */
function toKitName(serverName: string) {
  const [first = '', ...rest] = serverName.toLowerCase().split('_')
  return first + rest.map(word => upperFirst(word)).join('')
}

/** "SUCCESS_500" gives "success500". Whether the theme has such a colour isn't checked. */
export const uiKitColorEnumToAvailableColorName = toKitName

/** @unreached */
export const uikitIconNameEnumToAvailableIconsName = toKitName
