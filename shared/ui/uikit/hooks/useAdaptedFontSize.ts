// No screen reaches this.
import {usePersistCallback} from '@vandro/hooks'
import {useRef, useState} from 'react'
import type {AdaptFontSizeConfig} from './adaptFontSizeConfigs'

/**
 * Fits a heading to the lines it takes. It changes once: the smaller font takes fewer lines and would change it back.
 * A count that the configuration has no font for ends it too.
 */
export function useAdaptedFontSize(config: AdaptFontSizeConfig) {
  const [font, setFont] = useState(config.desirableFont)
  const isLocked = useRef(false)

  const adaptSize = usePersistCallback((text: string, lines: number) => {
    const entries =
      (!text.includes(' ') && config.configForTextWithoutSpaces) || config.configForTextWithSpaces
    if (isLocked.current || !entries) return
    const choice = [...entries]
      .sort((a, b) => b.minLinesForUsingConfig - a.minLinesForUsingConfig)
      .find(entry => entry.minLinesForUsingConfig <= lines)?.font
    isLocked.current = choice !== font
    if (choice) setFont(choice)
  })

  return {font, adaptSize}
}
