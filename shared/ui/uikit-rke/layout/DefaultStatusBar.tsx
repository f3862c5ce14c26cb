import {IS_ANDROID, osVersion} from '@vandro/utils-rn'
import {useEffect} from 'react'
import {statusBar} from '~/platform/statusBar'

const FIRST_API_LEVEL_WITH_DARK_CONTENT = 23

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
    const canBeLight = osVersion >= FIRST_API_LEVEL_WITH_DARK_CONTENT
    const entry = statusBar.push(canBeLight ? {barStyle: 'dark-content', backgroundColor, translucent} : {})
    return () => entry.pop()
  }, [backgroundColor, translucent])
  return null
}
