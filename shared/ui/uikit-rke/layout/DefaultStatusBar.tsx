import {IS_ANDROID} from '@vandro/utils-rn'
import {useEffect} from 'react'
import {statusBar} from '~/platform/statusBar'

interface Props {
  translucent?: boolean
  backgroundColor?: string
}

/** Sets Android's status bar for as long as it is mounted. */
export function DefaultStatusBar({
  translucent = false,
  backgroundColor = translucent ? 'transparent' : 'white',
}: Props) {
  useEffect(() => {
    if (!IS_ANDROID) return
    const entry = statusBar.push({barStyle: 'dark-content', backgroundColor, translucent})
    return () => entry.pop()
  }, [backgroundColor, translucent])
  return null
}
