import {useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useEffect, useState} from 'react'

/** A sheet that a link can open too. Closing takes the link's parameter off the route, so the next link works. */
export function useLinkedSheet(action: string) {
  const navigation = useRkeNavigation()
  const isLinked = useRkeRoute<'profileScreen'>().params?.actionParam === action
  const [isVisible, setVisible] = useState(false)

  useEffect(() => {
    if (isLinked) setVisible(true)
  }, [isLinked])

  function close() {
    setVisible(false)
    if (isLinked) navigation.setParams({actionParam: undefined})
  }

  return {isVisible, open: () => setVisible(true), close}
}
