import {App} from '../../e2e/App'
import {Chat} from '../../e2e/Chat'
import type {Measure} from '../measurement'
import {newPhone} from '../tools/openCold'
import {inTurns} from '../tools/runs'
import {appSite} from '../tools/sites'
import {threadTimeOf} from '../tools/threadTime'

const FEW = 50
const MANY = 5000
const EXCHANGES = 3
const RUNS = 3

/** Typing and receiving in a long chat, beside the same in a short one. */
export const measure: Measure = async () => {
  const runs = await inTurns(
    () => talk(MANY),
    () => talk(FEW),
    RUNS,
  )
  return [{what: `Thread time with ${MANY} messages`, unit: 'ms', ...runs, remark: `beside ${FEW} messages`}]
}

async function talk(size: number) {
  const site = await appSite()
  site.reset()
  const page = await newPhone()
  const chat = new Chat(new App(page, site), site)
  await chat.openWithHistory(size)
  await page.waitForLoadState('networkidle')
  const time = await threadTimeOf(page, async () => {
    for (let exchange = 0; exchange < EXCHANGES; exchange++) {
      await chat.input.pressSequentially('Да, могу. ')
      await chat.row(chat.clientWrites('Когда сможете приехать?')).waitFor()
    }
  })
  await page.context().close()
  return time
}
