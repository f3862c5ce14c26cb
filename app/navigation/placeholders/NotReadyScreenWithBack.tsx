import {BackButtonContainer, PlatformBackButtonImage, useGoBackIfCurrent} from '@vandro/rke-navigation'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {NotReadyScreen} from './NotReadyScreen'

/** For a route without a header, whose own screen will bring the way back. */
export function NotReadyScreenWithBack() {
  const goBack = useGoBackIfCurrent()
  return (
    <ScreenRoot withSafeArea>
      <BackButtonContainer testID="back_button" onPress={goBack}>
        <PlatformBackButtonImage />
      </BackButtonContainer>
      <NotReadyScreen />
    </ScreenRoot>
  )
}
