import {sleep} from '@vandro/utils'

/** Few enough for a slow phone to enrich them between two frames. */
const SLICE = 25

/** Like `map`, but a long list lets taps and frames pass on its way. */
export async function mapInSlices<Item, Result>(items: Item[], work: (item: Item) => Result) {
  const results: Result[] = []
  for (const item of items) {
    if (results.length > 0 && results.length % SLICE === 0) await sleep(0)
    results.push(work(item))
  }
  return results
}
