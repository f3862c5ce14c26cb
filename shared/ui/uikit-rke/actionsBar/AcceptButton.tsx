/*
 * Draws the accept button of an actions bar inside a holder that also carries the badge. The
 * caller says whether the button stands alone, and that choice sets both the holder's size and the
 * way the button fills it. The config's own styles come last in each list, so they win over the
 * bar's.
 */
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {NativeButton, NativeButtonSize} from '../buttons/NativeButton'
import {actionsBarStyles} from './actionsBarStyles'

export interface AcceptConfig {
  title?: string
  onClick?: () => void
  buttonDisabled?: boolean
  /** The button still takes presses, unless it is disabled too. */
  isLoading?: boolean
  size?: NativeButtonSize
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  /** Drawn in place of the title. */
  children?: ReactNode
  /** Drawn over the upper right corner. */
  badge?: ReactNode
}

export function AcceptButton({
  config,
  isAlone,
  testID,
}: {
  config: AcceptConfig
  isAlone: boolean
  testID: string
}) {
  const styles = useStyleSheet(actionsBarStyles)
  // Both the holder and the button take this height. A lone holder is otherwise 40 high, and a
  // large button would not fit in it.
  const large = config.size === NativeButtonSize.LARGE && styles.large
  return (
    <View style={[isAlone && styles.loneHolder, large, config.containerStyle]}>
      <NativeButton
        style={[
          styles.acceptButton,
          large,
          isAlone ? styles.acceptAlone : styles.acceptBesideDecline,
          config.style,
        ]}
        labelStyle={styles.acceptLabel}
        text={config.title}
        disabled={config.buttonDisabled}
        isLoading={config.isLoading}
        testID={testID}
        accessibilityLabel={config.title}
        onPress={config.onClick}
      >
        {config.children}
      </NativeButton>
      {config.badge ? <View style={styles.badge}>{config.badge}</View> : null}
    </View>
  )
}
