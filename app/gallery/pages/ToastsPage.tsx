/*
 * Draws a button for each sample toast, and a press calls showToast with that sample's arguments.
 * The samples sit in a table, so a new entry gets its button with no other change.
 */
import {noop} from '@vandro/utils'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {ActionToastWithButton} from '~/shared/ui/uikit/components/Toast/ActionToastWithButton'
import {ActionToastWithCancel} from '~/shared/ui/uikit/components/Toast/ActionToastWithCancel'
import {ToastText} from '~/shared/ui/uikit/components/Toast/ToastText'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {Specimen} from '../Specimen'

/**
 * Each value is a whole argument list for showToast, and Parameters ties it to the function's
 * signature, so a tuple that doesn't fit won't compile. The elements are created once on import,
 * and repeated presses pass the same one.
 */
const TOASTS: Record<string, Parameters<typeof showToast>> = {
  default: ['Заказ скрыт'],
  base: ['Ссылка скопирована', {design: 'base'}],
  success: ['Отклик отправлен', {design: 'success'}],
  danger: ['Что-то пошло не так', {design: 'danger'}],
  update: ['Сохранено', {design: 'update'}],
  'permanent, withBlocking': ['Нет соединения', {permanent: true, withBlocking: true}],
  ToastText: [
    <ToastText key="text" withIconButton>
      Вышла новая версия приложения, обновите его
    </ToastText>,
    {design: 'update'},
  ],
  ActionToastWithCancel: [
    <ActionToastWithCancel key="cancel" cancel={noop}>
      Заказ скрыт и больше не появится в ленте
    </ActionToastWithCancel>,
  ],
  ActionToastWithButton: [
    <ActionToastWithButton key="button" buttonText="Пополнить" onPress={noop}>
      На счёте не хватает денег
    </ActionToastWithButton>,
    {design: 'base'},
  ],
}

/**
 * Spreading the tuple keeps options optional: 'default' calls showToast with the text alone, while
 * 'success' adds its design as a second argument.
 */
export default function ToastsPage() {
  return (
    <Specimen title="showToast">
      {Object.entries(TOASTS).map(([name, toast]) => (
        <Button key={name} variant="secondary" onPress={() => showToast(...toast)}>
          {name}
        </Button>
      ))}
    </Specimen>
  )
}
