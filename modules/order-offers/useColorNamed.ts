import {uiKitColorEnumToAvailableColorName} from '@vandro/ke-common/kit/kitNames'
import {useTheme} from '~/shared/ui/uikit'

/** Looks up colours by the server's names, such as "SUCCESS_500". A name that the theme lacks gives none. */
export function useColorNamed() {
  const colors: Record<string, string | undefined> = useTheme().colors
  return (serverName: string) => colors[uiKitColorEnumToAvailableColorName(serverName)]
}
