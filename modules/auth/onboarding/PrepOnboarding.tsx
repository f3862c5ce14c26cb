import {isTestEnv, located} from '@vandro/utils'
import {Button} from '~/shared/ui/uikit'
import {Face, PREP_HEADING_TEXT} from './Face'
import {useHiddenGesture} from './useHiddenGesture'

export const ENTER_BUTTON_LOCATOR = 'enter_button'

const drawing: number = require('./pictures/specialist.png')

export interface PrepOnboardingActions {
  goToPhoneAuth(): void
  goToLoginAuth(): void
  goToScan(): void
}

type Props = PrepOnboardingActions & {onSecondaryButtonClick(): void}

/** The face for a specialist. */
export function PrepOnboarding({goToPhoneAuth, goToLoginAuth, goToScan, onSecondaryButtonClick}: Props) {
  const countTouch = useHiddenGesture(goToScan)
  return (
    <Face edge="top" drawing={drawing} heading={PREP_HEADING_TEXT} onDrawingTouch={countTouch}>
      <Button
        variant="primaryDark"
        {...located(ENTER_BUTTON_LOCATOR)}
        onPress={goToPhoneAuth}
        // With a handler here, a press that the busy phone takes for a long one would lead nowhere.
        onLongPress={isTestEnv ? goToLoginAuth : undefined}
      >
        Хочу войти и выполнить заказ
      </Button>
      <Button variant="tertiary" onPress={onSecondaryButtonClick}>
        Хочу заказать услугу
      </Button>
    </Face>
  )
}
