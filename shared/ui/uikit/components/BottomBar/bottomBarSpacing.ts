import {IS_IOS} from '@vandro/utils-rn'
import type {Theme} from '../../theme/Theme'
import {useTheme} from '../../theme/useTheme'

const DIVIDER_HEIGHT = 1

export const bottomBarSpacing = ({insets, spaces}: Theme) => ({
  paddingTop: 16,
  paddingBottom: insets.bottom + (IS_IOS ? 0 : spaces[4]),
})

export function useEmptyBottomBarHeight(withDivider = true) {
  const {paddingTop, paddingBottom} = bottomBarSpacing(useTheme())
  return paddingTop + paddingBottom + (withDivider ? DIVIDER_HEIGHT : 0)
}
