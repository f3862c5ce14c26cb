import {Button} from '~/shared/ui/uikit'
import {Face} from './Face'

const drawing: number = require('./pictures/client.png')

interface Props {
  goToApp(): void
  onSecondaryButtonClick(): void
}

/** The face for who wants to order a service, and has installed the wrong app. */
export function ClientOnboarding({goToApp, onSecondaryButtonClick}: Props) {
  return (
    <Face edge="bottom" drawing={drawing} heading="Поможем найти зелко для любой задачи">
      <Button variant="primaryBrand" onPress={goToApp}>
        Приложение для заказа услуг
      </Button>
      <Button variant="tertiary" onPress={onSecondaryButtonClick}>
        Хочу выполнить заказ
      </Button>
    </Face>
  )
}
