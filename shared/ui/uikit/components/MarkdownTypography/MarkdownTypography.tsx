// No screen reaches this, only the gallery.
import {lazy, Suspense} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import type {MarkdownBodyProps} from './MarkdownBody'

/** The parser is large, and the first screen, which imports the kit, has no use for it. */
const MarkdownBody = lazy(() => import('./MarkdownBody'))

export interface MarkdownTypographyProps extends MarkdownBodyProps {
  containerStyle?: StyleProp<ViewStyle>
}

/** A markdown text in the kit's fonts and colours. */
export function MarkdownTypography({containerStyle, ...body}: MarkdownTypographyProps) {
  return (
    <View style={containerStyle}>
      <Suspense>
        <MarkdownBody {...body} />
      </Suspense>
    </View>
  )
}
