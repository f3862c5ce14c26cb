import {IS_IOS} from '@vandro/utils-rn'
import type {Theme} from '../../theme/Theme'
import {useTheme} from '../../theme/useTheme'

const DIVIDER_HEIGHT = 1

export const bottomBarSpacing = ({spaces}: Theme) => ({
  paddingTop: 16,
  paddingBottom: IS_IOS ? 0 : spaces[4],
})

/** The divider is counted, though it lies over the bar's edge and takes no room. */
export function useEmptyBottomBarHeight(withDivider = true) {
  const theme = useTheme()
  const {paddingTop, paddingBottom} = bottomBarSpacing(theme)
  return paddingTop + paddingBottom + theme.insets.bottom + (withDivider ? DIVIDER_HEIGHT : 0)
}
