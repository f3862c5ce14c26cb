import {useEffect, useState} from 'react'
import {picture} from '~/platform/picture'

/**
 * The natural size of a remote picture. `isLoaded` also turns true when the size couldn't be had. Until another picture
 * has its size, that of the last one stays.
 */
export function useImageSize(uri: string | undefined, {enabled = true}: {enabled?: boolean} = {}) {
  const [state, setState] = useState({size: {width: 0, height: 0}, isLoaded: !enabled})

  useEffect(() => {
    if (!uri || !enabled) return
    let isCurrent = true
    picture.getSize(uri).then(
      size => isCurrent && setState({size, isLoaded: true}),
      () => isCurrent && setState(({size}) => ({size, isLoaded: true})),
    )
    return () => {
      isCurrent = false
    }
  }, [uri, enabled])

  return state
}
