/*
 * Builds the header bar of the game's screens and installs it. gameBar makes a header with a title
 * and at most one button on the right, and useGameBar hands such a header to the current screen's
 * options. A screen that switches between headers, such as the main menu, calls gameBar itself.
 */
import {
  BaseNavigationBarFactory,
  IconContainer,
  NAVIGATION_BAR_THEME,
  NavigationOptionsRightContainer,
  useRkeNavigation,
} from '@vandro/rke-navigation'
import {useLayoutEffect} from 'react'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon24GiftSolid, Icon24HelpSolid} from '~/shared/ui/uikit/icons'

const BUTTONS = {
  help: {Icon: Icon24HelpSolid, label: 'Правила'},
  gift: {Icon: Icon24GiftSolid, label: 'Призы'},
}

type BarButton = keyof typeof BUTTONS

/** The grey header of the game's screens. It can't be changed once made, so a new title or button takes a new one. */
export function gameBar(title: string, button: BarButton | null, onPress: () => void) {
  return BaseNavigationBarFactory({
    title,
    theme: NAVIGATION_BAR_THEME.LIGHT_GREY,
    shadowEnabled: false,
    rightComponent: button && <HeaderButton button={button} onPress={onPress} />,
  })
}

export function useGameBar(title: string, button: BarButton | null, onPress: () => void) {
  const navigation = useRkeNavigation()
  // Runs before the browserless paint of the screen. onPress is a dependency, so a caller that
  // passes a new function at each drawing gets a new header each time.
  useLayoutEffect(() => {
    navigation.setOptions({header: gameBar(title, button, onPress)})
  }, [navigation, title, button, onPress])
}

function HeaderButton({button, onPress}: {button: BarButton; onPress(): void}) {
  const {Icon, label} = BUTTONS[button]
  return (
    <NavigationOptionsRightContainer>
      <IconContainer role="button" aria-label={label} testID={`game25_${button}`} onPress={onPress}>
        <Icon color={TOKENS.colors.g400} />
      </IconContainer>
    </NavigationOptionsRightContainer>
  )
}
