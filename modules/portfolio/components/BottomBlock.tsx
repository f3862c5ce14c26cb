import {IS_ANDROID} from '@vandro/utils-rn'
import type {ReactNode} from 'react'
import {View} from 'react-native'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {GlobalStyles, NativeButton, NativeButtonSize, Text} from '~/shared/ui/uikit-rke'

const CONFIRM_BUTTON_LOCATOR = 'oio_confirm_button'

interface Props {
  label: string
  onPress(): void
  disabled?: boolean
  isLoading?: boolean
  /** A text gets the panel's own look; an element is placed as it is. */
  title?: ReactNode
  subtitle?: ReactNode
  /** Keeps clear of the window's bottom inset. */
  safeAreaInsets?: boolean
}

/** The panel under a form, with its one large button. */
export function BottomBlock({label, title, subtitle, safeAreaInsets = true, ...button}: Props) {
  const styles = useStyleSheet(styleSheet)
  const Panel = safeAreaInsets ? BottomFrame : View
  return (
    <Panel style={[styles.panel, safeAreaInsets && styles.aboveBar]}>
      {typeof title === 'string' ? !!title && <Text header18>{title}</Text> : title}
      {typeof subtitle === 'string' ? !!subtitle && <Text>{subtitle}</Text> : subtitle}
      <NativeButton
        {...button}
        testID={CONFIRM_BUTTON_LOCATOR}
        text={label}
        size={NativeButtonSize.LARGE}
        bold
      />
    </Panel>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  panel: {
    ...GlobalStyles.commonShadow,
    width: '100%',
    gap: spaces[2],
    paddingVertical: spaces[3],
    paddingHorizontal: spaces[4],
    backgroundColor: colors.backgroundPrimary,
  },
  aboveBar: {paddingBottom: IS_ANDROID ? spaces[3] : 0},
}))
