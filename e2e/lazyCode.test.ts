/*
 * Aborts the requests for chosen scripts and checks that the app stays usable: a screen or the
 * overlays whose code is lost offer a way back and a retry. Each test calls the function that
 * loseScripts returned to let the code through, then expects what was lost to appear. What was
 * dispatched in the meantime must not get lost.
 */
import type {App} from './App'
import {expect, test} from './test'

const OFFLINE = 'Кажется, нет интернета'
const RETRY = 'Попробовать еще раз'
const BACK = 'Вернуться'

/** Returns what lets the scripts through again. */
async function loseScripts(app: App, name: string) {
  // Matches the name within the last part of the path: "Overlays" fits /Overlays-1a.js, but not
  // /Overlays/a.js.
  const address = new RegExp(`${name}[^/]*\\.(js|bundle)\\b`)
  await app.page.route(address, route => route.abort())
  return () => app.page.unroute(address)
}

const goTo = (app: App, name: string) => app.phone((phone, name) => phone.app.navigation.goTo(name), name)

const showSnackbar = (app: App) => app.dispatch({type: 'SHOW_SNACKBAR', payload: {message: 'Сохранено'}})

test('a screen whose code does not come can be left, and tried again', async ({app}) => {
  const {page} = app
  await app.open({as: 'marina'})
  await expect(page.getByTestId('new_orders_tab')).toBeVisible()
  // The overlays' code has come once they show something.
  await showSnackbar(app)
  await expect(page.getByText('Сохранено')).toBeVisible()
  // Blocked only now, after the app and its overlays have loaded; earlier it could have stopped
  // the start itself.
  const reconnect = await loseScripts(app, 'index')

  await goTo(app, 'permissionStack')
  await page.getByText(BACK).tap()
  await expect(page.getByText(OFFLINE)).toBeHidden()

  // The scripts are still blocked, so the second visit fails anew and shows the message again.
  await goTo(app, 'permissionStack')
  await expect(page.getByText(OFFLINE)).toBeVisible()
  await reconnect()
  await page.getByText(RETRY).tap()
  await expect(page.getByText('Включить уведомления')).toBeVisible()
})

test('the overlays come with a retry', async ({app}) => {
  const reconnect = await loseScripts(app, 'Overlays')
  await app.open({as: 'marina'})
  await expect(app.page.getByText(OFFLINE)).toBeVisible()
  // Sent while no overlay can draw it; it has to appear after the retry.
  await showSnackbar(app)

  await reconnect()
  await app.page.getByText(RETRY).tap()
  await expect(app.page.getByText('Сохранено')).toBeVisible()
  await expect(app.page.getByText(OFFLINE)).toBeHidden()
})

test('the app can be used without the overlays, which then come on a later screen', async ({app}) => {
  const reconnect = await loseScripts(app, 'Overlays')
  await app.open({as: 'marina'})
  await app.page.getByText(BACK).tap()
  await app.page.getByTestId('profile_tab').tap()
  await expect(app.page.getByRole('heading', {name: 'Анкета'})).toBeVisible()

  await reconnect()
  await showSnackbar(app)
  // Nobody taps the retry here: the change of screen alone has to bring the overlays.
  await app.page.getByTestId('balance_tab').tap()
  await expect(app.page.getByText('Сохранено')).toBeVisible()
})
