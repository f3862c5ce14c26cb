/*
 * Places a round-the-clock visible plus button over its parent's corner; it is positioned
 * absolutely, so the parent decides which area that corner belongs to.
 */
import {View} from 'react-native'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {useButtonIconColor} from '~/shared/ui/uikit/components/Button/useButtonIconColor'
import {Icon24Plus} from '~/shared/ui/uikit/icons'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'

interface Props {
  onPress?: () => void
  testID?: string
  accessibilityLabel?: string
}

/** Floats in the lower right corner of a list. */
export function AddFab(props: Props) {
  const styles = useStyleSheet(stylesheet)
  // Asked for the same variant as the button below; change both together, or the icon may not suit
  // its background.
  const iconColor = useButtonIconColor('primaryDark')
  return (
    <View style={styles.corner}>
      <Button {...props} variant="primaryDark" icon={<Icon24Plus color={iconColor} />} />
    </View>
  )
}

/**
 * The bottom inset is added to the margin, which keeps the button above the system's own bar.
 */
const stylesheet = createStyleSheet(({theme: {spaces, insets}}) => ({
  corner: {position: 'absolute', right: spaces[6], bottom: insets.bottom + spaces[6]},
}))
