/*
 * Chooses what stands at the left of a header: the screen's own component if one is given,
 * otherwise nothing on the stack's first screen and a back button on the others.
 */
import {BackButtonContainer} from './BackButtonContainer'
import type {NavigationBarProps} from './NavigationBarOptions'
import {PlatformBackButtonImage} from './PlatformBackButtonImage'

export function LeftSlot({options, header}: NavigationBarProps) {
  const {leftComponent, onGoBackPress} = options
  if (typeof leftComponent === 'function') return leftComponent(header)
  // Compared with undefined rather than tested for truth, so that null is returned here and
  // doesn't fall through to the back button.
  if (leftComponent !== undefined) return leftComponent
  // At index 0 the stack's first route is the focused one, and there is nothing beneath it to pop.
  if (header.navigation.getState().index === 0) return null

  return (
    <BackButtonContainer
      testID="back_button"
      accessibilityLabel={options.headerBackAccessibilityLabel}
      onPress={() => (onGoBackPress ? onGoBackPress() : header.navigation.pop())}
    >
      <PlatformBackButtonImage theme={options.theme} />
    </BackButtonContainer>
  )
}
