import {alert} from '../alert'
import {answerAsTold} from '../recorder'
import type {IdentityVerification} from './contract'

export const identityVerification: IdentityVerification = {
  async launch({locale, isTestEnv, apiUrl}) {
    await answerAsTold('identityVerification', 'launch', [{locale, isTestEnv, apiUrl}], undefined)
    alert.show({title: 'Проверка паспорта пока недоступна', buttons: [{text: 'Понятно'}]})
  },
}
