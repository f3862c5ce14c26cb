/*
 * Draws a cross over the top right corner of its parent, moved a little outside by negative
 * offsets. The parent must not hide its overflow, or the outer part of the cross would be cut off.
 */
import {createStyleSheet} from '../../../theme/createStyleSheet'
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {LegacyIcon} from '../../LegacyIcon/LegacyIcon'
import {useTapArea} from './useTapArea'

export function CloseButton({onPress}: {onPress?: () => void}) {
  const styles = useStyleSheet(styleSheet)
  const TapArea = useTapArea()
  return (
    <TapArea testID="uiAttachFilesClose" aria-label="Убрать" style={styles.button} onPress={onPress}>
      <LegacyIcon iconName="xCloseCircle" solid size={24} color="decorMono1" />
    </TapArea>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  button: {
    position: 'absolute',
    top: -theme.spaces[2],
    right: -theme.spaces[1],
    borderRadius: theme.radii.l,
    backgroundColor: theme.colors.decorMono6,
  },
}))
