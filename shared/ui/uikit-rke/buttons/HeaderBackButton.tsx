// No screen reaches this, only the gallery.
import {View} from 'react-native'
import {Icon24ChevronLeft} from '~/shared/ui/uikit/icons'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'

/** Only the picture: the header takes the press. */
export function HeaderBackButton() {
  const {spaces, colors} = useTheme()
  return (
    <View style={{padding: spaces[2]}}>
      <Icon24ChevronLeft color={colors.g500} />
    </View>
  )
}
