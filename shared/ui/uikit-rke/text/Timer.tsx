// No screen reaches this, only the gallery.
import {usePersistCallback} from '@vandro/hooks'
import {getMinutesAndSecondsFromSeconds} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {Text} from './Text'

interface Props {
  /** The first of them is gone at once: 90 starts at "01:29". */
  seconds: number
  onFinished?: () => void
}

export function Timer({seconds, onFinished}: Props) {
  const [left, setLeft] = useState(seconds - 1)
  const finish = usePersistCallback(() => onFinished?.())

  useEffect(() => {
    if (left <= 0) {
      finish()
      return
    }
    const timer = setTimeout(() => setLeft(left - 1), 1000)
    return () => clearTimeout(timer)
  }, [left, finish])

  return <Text>{getMinutesAndSecondsFromSeconds(Math.max(left, 0))}</Text>
}
