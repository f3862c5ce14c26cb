import {writeFile} from 'node:fs/promises'
import {test as base} from '@playwright/test'
import {WEB_APP} from '~/scripts/webApp'
import {type Stand, startStand} from '~/stand/startStand'
import {App} from './App'
import {findBrowser} from './browser/findBrowser'
import {tapAtAFingersPace} from './fingersPace'

/** While a test is being written, the app can come from a running `expo start` in place of a build. */
const bundler = process.env.BUNDLER_URL ? new URL(process.env.BUNDLER_URL) : undefined

/** How many times slower the page's processor runs: 4 or 6 bring out the races that a busy machine shows now and then. */
const slowdown = Number(process.env.SLOWDOWN ?? 1)

interface Fixtures {
  /** A marketplace of the test's own, with the sample data as at the start. */
  stand: Stand
  app: App
}

/** The tests see the app between a status bar and Android's bar with three buttons, unless they change that. */
function holdAPhone() {
  const insets = 'phone.insets'
  if (window.top !== window || sessionStorage.getItem(insets)) return
  sessionStorage.setItem(insets, JSON.stringify({top: 24, bottom: 48, left: 0, right: 0}))
}

/** What each toast has said so far, for `expectToast`. */
function noteToasts() {
  const toasts: string[] = []
  Object.assign(globalThis, {toasts})
  new MutationObserver(changes => {
    const toast = document.querySelector('[data-testid="Toast"]')
    const isNew = ({target, addedNodes}: MutationRecord) =>
      addedNodes.length && (toast?.contains(target) || [...addedNodes].some(node => node.contains(toast)))
    if (toast?.textContent && changes.some(isNew)) toasts.push(toast.textContent.replace(/\s+/g, ' '))
  }).observe(document, {childList: true, subtree: true})
}

export const test = base.extend<Fixtures>({
  launchOptions: [
    async ({launchOptions}, use) => use({...launchOptions, executablePath: await findBrowser()}),
    {scope: 'worker'},
  ],

  // biome-ignore lint/correctness/noEmptyPattern: the fixture's first parameter has to be a pattern.
  stand: async ({}, use, info) => {
    const stand = await startStand({appFolder: process.env.WEB_APP_FOLDER ?? WEB_APP, bundler})
    await use(stand)
    if (info.status !== info.expectedStatus) {
      const path = info.outputPath('journal.json')
      await writeFile(path, JSON.stringify(stand.journal.entries, null, 2))
      info.attachments.push({name: 'journal', path, contentType: 'application/json'})
    }
    await stand.close()
  },

  app: async ({page, stand}, use) => {
    // Fast refresh would load the page again in the middle of a test.
    if (bundler) await page.context().routeWebSocket(/\/(hot|message)\b/, () => {})
    if (slowdown > 1) {
      const session = await page.context().newCDPSession(page)
      await session.send('Emulation.setCPUThrottlingRate', {rate: slowdown})
    }
    await tapAtAFingersPace(page)
    await page.addInitScript(holdAPhone)
    await page.addInitScript(noteToasts)
    await use(new App(page, stand))
  },
})

export {expect} from '@playwright/test'
