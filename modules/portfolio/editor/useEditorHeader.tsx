/*
 * Builds the photo editor's navigation bar and writes it into the screen's options from a layout
 * effect. The shadow flag runs in a loop: the returned scroll handler sets it, the next render
 * runs the effect again, and the new header carries it. The title and the delete and back handlers
 * reach the header through the same effect.
 */
import {usePersistCallback} from '@vandro/hooks'
import {
  BaseNavigationBarFactory,
  BaseNavigationBarStyles,
  createShadowToggleOnScroll,
  useRkeNavigation,
} from '@vandro/rke-navigation'
import {useLayoutEffect, useState} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Icon24Trash} from '~/shared/ui/uikit/icons'
import {DEFAULT_HIT_SLOP, INDENTS, NativeTouchable} from '~/shared/ui/uikit-rke'

interface Header {
  title: string
  /** Shows the trash button. Each new function draws the header again. */
  onDeletePress?(): void
  /** Told of a press on the back button. */
  onCancel(): void
}

/** Sets the editor's header. Returns the scroll handler that gives it its shadow. */
export function useEditorHeader({title, onDeletePress, onCancel}: Header) {
  const navigation = useRkeNavigation()
  const [shadowEnabled, setShadowEnabled] = useState(false)
  const onGoBackPress = usePersistCallback(() => {
    // Once the screen has lost focus, a further press does nothing. A quick double tap thus
    // neither reports a second cancel nor pops one more screen.
    if (!navigation.isFocused()) return
    onCancel()
    navigation.goBack()
  })

  useLayoutEffect(() => {
    const header = BaseNavigationBarFactory({
      title,
      titleContainerStyle: BaseNavigationBarStyles.titleContainerShiftedLeft,
      shadowEnabled,
      rightComponent: onDeletePress && <HeaderOptionsButton onPress={onDeletePress} />,
      onGoBackPress,
    })
    // The whole header is replaced, so a value used in it must also stand in the dependency list.
    navigation.setOptions({header})
  }, [navigation, title, shadowEnabled, onDeletePress, onGoBackPress])

  return createShadowToggleOnScroll(shadowEnabled, setShadowEnabled)
}

function HeaderOptionsButton({onPress, style}: {onPress(): void; style?: StyleProp<ViewStyle>}) {
  return (
    <NativeTouchable
      testID="photo_delete"
      accessibilityRole="button"
      accessibilityLabel="Удалить фото"
      hitSlop={DEFAULT_HIT_SLOP}
      style={[styles.button, style]}
      onPress={onPress}
    >
      <Icon24Trash />
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({button: {width: 24, height: 24, marginRight: INDENTS.NEW_PADDING_HALVED}})
