import {useTheme} from '~/shared/ui/uikit'

/** Looks up colours that the server names. A name that the theme lacks gives none. */
export function useColorNamed() {
  const colors: Record<string, string | undefined> = useTheme().colors
  return (name: string) => colors[name]
}
