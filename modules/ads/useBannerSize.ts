import {useMount} from '@vandro/hooks'
import {logger} from '@vandro/ke-logger'
import {useState} from 'react'
import {ads} from '~/platform/ads'
import type {AdSize} from '~/platform/ads/contract'
import {screen} from '~/platform/screen'

/** Room for the ad's texts, and for a picture of 5:2 between its margins. */
const maxHeightAt = (windowWidth: number) => 156 + 0.4 * (windowWidth - 32)

/** Asked for once. When the SDK refuses, there is none. */
export function useBannerSize() {
  const [size, setSize] = useState<AdSize>()
  useMount(() => {
    const {width} = screen.window()
    ads
      .getInlineSize(width, maxHeightAt(width))
      .then(setSize, error =>
        logger.error({msgData: {error}, tags: ['AdFoxBanner']}, "Couldn't get the banner size"),
      )
  })
  return size
}
