/*
 * Draws one equal share of a segmented control and passes its index to the control's callback,
 * which arrives through context, so the caller need not wire each segment. Plain text gets the
 * kit's typography on one line, while other children are drawn as given.
 */
import {createContext, type PropsWithChildren, use} from 'react'
import {Pressable} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {isPlainText} from '../../utils/isPlainText'
import {Typography} from '../Typography/Typography'

/**
 * Undefined when the control has no `onChange`, or outside a control: a tap then does nothing.
 */
export const SegmentChoice = createContext<((index: number) => void) | undefined>(undefined)

interface Props extends PropsWithChildren {
  /** What the control reports when this segment is tapped. */
  index: number
  testID?: string
}

export function Segment({index, testID, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const choose = use(SegmentChoice)
  return (
    <Pressable testID={testID} style={styles.segment} onPress={() => choose?.(index)}>
      {isPlainText(children) ? (
        <Typography font="HeadingXXS" numberOfLines={1}>
          {children}
        </Typography>
      ) : (
        children
      )}
    </Pressable>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: theme.spaces[2],
    paddingHorizontal: theme.spaces[3],
  },
}))
