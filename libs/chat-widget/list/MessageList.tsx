import {memo, type RefObject, useCallback, useEffect, useMemo} from 'react'
import {type ScrollViewProps, type SectionList, type SectionListRenderItem, StyleSheet} from 'react-native'
import {ScrollView} from 'react-native-gesture-handler'
import type {EnrichedMessage} from '~/libs/chat-widget-core'
import {os} from '~/platform/os'
import {picture} from '~/platform/picture'
import {useTurnedList} from '~/platform/turnedList'
import {Button} from '~/shared/ui/uikit'
import {iconUri} from '~/shared/ui/uikit/icons/drawIcon'
import {MessageItem} from '../message/MessageItem'
import {useOptions} from '../options/options'
import {Spinner} from '../primitives/Spinner'
import {CHAT_LIST_SCROLL_VIEW_LOCATOR} from '../testIds'
import {getRowStyle, invertedStyle} from './rowStyles'
import {useScrollContext} from './ScrollContainer'
import {type DateSection, groupMessagesByDateForVirtualized, placeInGroup} from './sections'
import {renderDateSeparator, UnreadLine} from './separators'
import {useViewability} from './useViewability'

interface Props {
  ref: RefObject<SectionList<EnrichedMessage, DateSection> | null>
  /** Oldest first. */
  messages: EnrichedMessage[]
  firstUnreadId?: string | null
  hasPrevPage: boolean
  /** Given when that page has failed to load. */
  onRetryPrevPage?(): void
  /** Gets the messages that have just been on the screen long enough to be read. */
  onMessagesSeen(messages: EnrichedMessage[]): void
  /** The end is the top of the screen, with the oldest messages. */
  onEndReached(): void
  /** The start is the bottom, with the newest. */
  onStartReached(): void
}

const EDGE_THRESHOLD = 0.1
const WINDOW_SCREENS = 11

const messageKeyExtractor = ({$key}: EnrichedMessage) => $key
/** The gesture engine's own view, so that a scroll cancels a long press. */
const renderScrollComponent = (props: ScrollViewProps) => <ScrollView {...props} />

const MessageListSpinner = memo(function MessageListSpinner() {
  return <Spinner color="g300" style={styles.spinner} />
})

function OlderPageRetry({onPress}: {onPress(): void}) {
  return (
    <Button size="s" variant="secondary" fullWidth={false} style={styles.retry} onPress={onPress}>
      Загрузить ещё раз
    </Button>
  )
}

export const MessageList = memo(function MessageList({
  ref,
  messages,
  firstUnreadId,
  hasPrevPage,
  onRetryPrevPage,
  onMessagesSeen,
  onEndReached,
  onStartReached,
}: Props) {
  const {swap, behaviour} = useOptions()
  const {SectionListComponent} = swap
  const startsGroup = behaviour.messageShouldShowAuthorNamePredicate
  const {onUserScroll, onScroll, onScrollToIndexFailed, onContentSizeChange} = useScrollContext()
  const viewabilityProps = useViewability(onMessagesSeen, firstUnreadId !== undefined)
  const turnedListProps = useTurnedList(ref, onUserScroll)
  const sections = useMemo(() => groupMessagesByDateForVirtualized(messages), [messages])

  // The sign of a message that didn't leave is first needed when there is no network to bring it.
  useEffect(() => void picture.prefetch(iconUri(24, 'alertCircle')), [])

  const renderItem: SectionListRenderItem<EnrichedMessage, DateSection> = useCallback(
    ({item, index, section: {data}}) => {
      const place = placeInGroup(data, index, startsGroup)
      const style = getRowStyle({type: item.$type, hasReactions: !!item.reactions?.length, ...place})
      return (
        <>
          <MessageItem message={item} {...place} style={style} />
          {item._id === firstUnreadId && <UnreadLine />}
        </>
      )
    },
    [startsGroup, firstUnreadId],
  )

  const olderPage = onRetryPrevPage ? <OlderPageRetry onPress={onRetryPrevPage} /> : <MessageListSpinner />

  return (
    <SectionListComponent
      {...viewabilityProps}
      {...turnedListProps}
      ref={ref}
      testID={CHAT_LIST_SCROLL_VIEW_LOCATOR}
      sections={sections}
      keyExtractor={messageKeyExtractor}
      renderItem={renderItem}
      renderSectionFooter={renderDateSeparator}
      renderScrollComponent={renderScrollComponent}
      ListFooterComponent={hasPrevPage ? olderPage : null}
      onScroll={onScroll}
      onScrollToIndexFailed={onScrollToIndexFailed}
      onContentSizeChange={onContentSizeChange}
      onEndReached={onEndReached}
      onEndReachedThreshold={EDGE_THRESHOLD}
      onStartReached={onStartReached}
      onStartReachedThreshold={EDGE_THRESHOLD}
      windowSize={WINDOW_SCREENS}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={os.name === 'ios'}
      removeClippedSubviews={os.name === 'android'}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  )
})

const styles = StyleSheet.create({
  list: {flex: 1, ...invertedStyle},
  // The list is turned: its end is the top, where an order's support button floats. The first words come out beneath it.
  content: {paddingTop: 16, paddingBottom: 88, paddingHorizontal: 20},
  spinner: {alignSelf: 'center'},
  retry: {alignSelf: 'center', ...invertedStyle},
})
