/*
 * Draws the top row of a modal sheet: an optional dash, the caller's own header, the title and the
 * closing cross. The title decides the layout: with one, the row gets padding, a divider once the
 * content has scrolled, and the cross in line; without one, the cross is positioned absolutely and
 * takes no room in the row.
 */
import type {ReactNode} from 'react'
import {Image, type StyleProp, View, type ViewStyle} from 'react-native'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {controlPictures} from '../../pictures/controlPictures'
import {Text} from '../../text/Text'
import {NativeTouchable} from '../../touchables/NativeTouchable'
import {ModalShutterStyles} from './ModalShutterStyles'

const MODAL_HEADER_LOCATOR = 'modal_header'
const MODAL_CLOSE_BUTTON_LOCATOR = 'modal_close_button'

export interface ShutterHeaderProps {
  title?: string
  /** Drawn before the title. */
  header?: ReactNode
  headerWithDash?: boolean
  hideCloseButton?: boolean
  headerContainerStyles?: StyleProp<ViewStyle>
  /**
   * Without it the cross is still drawn, but a press does nothing; `hideCloseButton` removes it.
   */
  onClose?: () => void
}

export function ShutterHeader(props: ShutterHeaderProps & {isScrolled: boolean}) {
  const {title, header, headerWithDash, isScrolled, onClose} = props
  const styles = useStyleSheet(ModalShutterStyles)
  // The tint is split off because the image takes it as a prop, while the rest stays a style.
  const {tintColor, ...closeImage} = styles.closeImage
  // An empty string counts as no title.
  const hasTitle = Boolean(title)
  return (
    <View
      testID={MODAL_HEADER_LOCATOR}
      style={[
        styles.headerContainer,
        hasTitle && styles.headerContainerPadding,
        hasTitle && isScrolled && styles.headerWithDivider,
        props.headerContainerStyles,
        headerWithDash && styles.headerWithDash,
      ]}
    >
      {headerWithDash && <View style={styles.headerDash} />}
      {header}
      {hasTitle && <Text style={styles.title}>{title}</Text>}
      {!props.hideCloseButton && (
        <NativeTouchable
          testID={MODAL_CLOSE_BUTTON_LOCATOR}
          accessibilityLabel="Закрыть"
          style={[styles.close, !hasTitle && styles.closeAbsolute]}
          onPress={() => onClose?.()}
        >
          <Image source={controlPictures.closeInCircle} tintColor={tintColor} style={closeImage} />
        </NativeTouchable>
      )}
    </View>
  )
}
