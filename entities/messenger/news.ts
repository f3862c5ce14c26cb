import {createNews} from '@vandro/ke-common/loading/createNews'
import {afterInteractions} from './afterInteractions'

const news = createNews<() => void>()

/** Changes the store by what an event or a save has brought, once that disturbs no touch or animation. */
export const applyNews = (change: () => void) =>
  afterInteractions(() => {
    news.add(change)
    change()
  })

/** Whoever puts the answer into the store calls `repeatNews` after it. */
export async function loadUnderNews<Answer>(load: () => Promise<Answer>) {
  const {answer, since} = await news.during(load)
  function repeatNews() {
    for (const change of since) change()
  }
  return {answer, repeatNews}
}
