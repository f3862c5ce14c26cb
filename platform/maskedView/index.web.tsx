/*
 * Masks its children in a browser: the mask is drawn in a hidden element, its svg is written out
 * as text, and that becomes the CSS mask image of the element around the children.
 */
import {type CSSProperties, useLayoutEffect, useRef} from 'react'
import {View} from 'react-native'
import type {MaskedView as Contract} from './contract'

const column: CSSProperties = {display: 'flex', flexDirection: 'column', flexGrow: 1, maskSize: '100% 100%'}

/** The mask must be a vector drawing: a browser takes only pictures for masks. */
export const MaskedView: Contract = ({maskElement, children, ...rest}) => {
  const mask = useRef<HTMLDivElement>(null)
  const masked = useRef<HTMLDivElement>(null)

  // Without a list of dependencies this runs after each drawing, and before the browser paints, so
  // a changed mask is taken over.
  useLayoutEffect(() => {
    const drawing = mask.current?.querySelector('svg')
    if (!drawing || !masked.current) return
    const picture = encodeURIComponent(new XMLSerializer().serializeToString(drawing))
    masked.current.style.maskImage = `url("data:image/svg+xml,${picture}")`
  })

  return (
    <View {...rest}>
      <div ref={mask} hidden>
        {maskElement}
      </div>
      <div ref={masked} style={column}>
        {children}
      </div>
    </View>
  )
}
