/*
 * Gives the still and the pulsing skeleton one look; both put the caller's style after it, so that
 * style wins.
 */
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'

export function useSkeletonStyle(cover?: boolean) {
  const styles = useStyleSheet(styleSheet)
  return [styles.block, cover && styles.cover]
}

const styleSheet = createStyleSheet(({theme}) => ({
  block: {overflow: 'hidden', backgroundColor: theme.colors.decorMono5, ...theme.INTERNAL_highlightStyle},
  cover: {position: 'absolute', width: '100%', height: '100%'},
}))
