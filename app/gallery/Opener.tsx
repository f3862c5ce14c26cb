import {type ReactNode, useState} from 'react'
import {Button} from '~/shared/ui/uikit/components/Button/Button'

interface Props {
  title: string
  children: (isShown: boolean, hide: () => void) => ReactNode
}

/** A button that shows an overlay until the overlay asks to go. */
export function Opener({title, children}: Props) {
  const [isShown, setShown] = useState(false)
  return (
    <>
      <Button size="s" variant="secondary" onPress={() => setShown(true)}>
        {title}
      </Button>
      {children(isShown, () => setShown(false))}
    </>
  )
}
