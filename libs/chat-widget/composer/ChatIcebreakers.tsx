// No screen reaches this.
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {type ChatProps, useChatIcebreakers} from '~/libs/chat-widget-core'
import {Chip, createStyleSheet, Divider, Skeleton, useStyleSheet} from '~/shared/ui/uikit'

interface Props extends ChatProps {
  /**
   * On by default. When it is off, altContent stands in while there is no list yet.
   */
  withSkeleton?: boolean
  /** Shown where the chat offers no icebreakers. */
  altContent?: ReactNode
  /**
   * Goes to the outer block with the divider, while contentContainerStyle goes to the row of
   * chips. Each comes last in its array and so wins over the default style.
   */
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** Ready first messages. A tap puts one into the composer. */
export function ChatIcebreakers({
  chatId,
  relType,
  relValue,
  withSkeleton = true,
  altContent,
  style,
  contentContainerStyle,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {icebreakers, isFetched, onSelectIcebreaker} = useChatIcebreakers({chatId, relType, relValue})

  // Comes before the check for an empty list: otherwise altContent would show during the first
  // load and then give way to the chips.
  if (withSkeleton && !isFetched) return <Skeleton />
  // An absent list and an empty one both end here, so the divider isn't left standing without
  // chips.
  if (!icebreakers?.length) return altContent
  return (
    <View style={[styles.block, style]}>
      <Divider />
      <View testID="chat_icebreaker_view" style={[styles.chips, contentContainerStyle]}>
        {icebreakers.map((icebreaker, index) => (
          <Chip
            key={icebreaker.label}
            size="s"
            testID={`chat_icebreaker_${icebreaker.label}`}
            style={styles.chip}
            onPress={() => onSelectIcebreaker(icebreaker, index)}
          >
            {icebreaker.label}
          </Chip>
        ))}
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  block: {width: '100%'},
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spaces[2],
    paddingVertical: spaces[2],
    paddingHorizontal: spaces[5],
  },
  chip: {backgroundColor: colors.g280},
}))
