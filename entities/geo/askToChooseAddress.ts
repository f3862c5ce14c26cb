import {alert} from '~/platform/alert'

/** For a text that was typed in place of an address: nobody knows where that is. */
export const askToChooseAddress = () =>
  alert.show({
    title: 'Выберите адрес из списка',
    message: 'Или найдите место на карте.',
    buttons: [{text: 'Понятно'}],
  })
