import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import type {Walk} from '../createWalk'

/** One specialist signs out without the servers' hearing of it, and another signs in. */
export async function go({stand, phone, device, fault, ...walk}: Walk) {
  const {byId, goTo, isDone, logIn, see, signIn, tap, until} = walk
  const {traces, dialogs} = device

  await signIn()
  await isDone('PpnsDeviceLogin')
  const token = [...stand.journal.entries].map(({headers}) => headers.authorization).find(Boolean)
  const {files} = phone.module('documentPath: name')
  const document = files.documentPath('Смета.pdf')
  device.soon(() => files.download('https://zelko.example/Смета.pdf', document))
  let size = 0
  function isThere() {
    device.soon(async () => {
      size = await files.size(document)
    })
    return size > 0
  }
  await until('a document', isThere)
  traces.leaveCookie('cabinet', SAMPLE_ACCOUNTS.marina.name)

  phone.at('the log-out')
  stand.rules.add({name: 'PpnsDeviceLogout', drop: 'before'})
  goTo('SettingsScreen')
  await tap(byId('logout_button'))
  await until('the question', () => dialogs.shown().some(({buttons}) => buttons.includes('Выйти')))
  dialogs.press('Выйти')
  await see(byId('enter_button'))
  await until('the end of all pushes', () => !traces.isReached())

  await logIn(SAMPLE_ACCOUNTS.andrey.phone)
  await until('pushes for the next specialist', () => traces.isReached())

  phone.at('the next specialist')
  await until('the end of the document', () => !isThere())
  const {name, phone: number} = SAMPLE_ACCOUNTS.marina
  for (const [place, content] of Object.entries(traces.stored()))
    for (const trace of [...name.split(' '), number, String(token).replace('JWT ', '')])
      if (JSON.stringify(content).includes(trace)) fault(`finds "${trace}" among the ${place}`)
}
