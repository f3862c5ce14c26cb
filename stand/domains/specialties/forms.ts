/*
 * Defines two one-step forms, each with one required text field: one asks for a missing service,
 * the other for proof of education. The domain registers them as "NEW_SERVICE_REQUEST" and
 * "DIPLOMA_CHECK", and the second id is also what the catalogue's button for the diploma carries.
 */
import type {Form} from '../forms/createForms'
import {field, hint, input, spacer, textarea, title} from '../forms/elements'

export const newServiceRequest: Form = {
  steps: () => [
    {
      id: 'service',
      forward: 'Отправить',
      elements: [
        title('Какой услуги не хватает?'),
        hint('Мы проверим её и добавим в каталог.'),
        spacer(8),
        input('name', 'Название услуги', {isRequired: true}),
        textarea('description', 'Что в неё входит'),
      ],
    },
  ],
}

export const diplomaCheck: Form = {
  steps: () => [
    {
      id: 'diploma',
      forward: 'Отправить',
      elements: [
        title('Подтвердите образование'),
        input('university', 'Вуз', {isRequired: true}),
        field('File', 'diploma', {label: 'Диплом', maxFiles: 2}),
      ],
    },
  ],
}
