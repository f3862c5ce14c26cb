/*
 * Chooses the view for a chat that has no messages to show, and feeds it with labels and layout
 * settings from the options. The views come from the options too, so they all have to accept the
 * same common props.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {useOptions} from '../options/options'
import {useKeyboardShown} from '../primitives/useKeyboardShown'

interface Props {
  state: 'loading' | 'empty' | 'error'
  style?: StyleProp<ViewStyle>
  resetError?(): void
}

/** What stands in the place of the messages, in the host's own views if it has given any. */
export function ChatState({state, style, resetError}: Props) {
  const {labels, layout, swap} = useOptions()
  const {LoadingState, EmptyState, ErrorState} = swap.chat
  // Gathered before the switch, as it calls a hook, which must run whatever the state is.
  const common = {
    style,
    allowFontScaling: layout.allowFontScaling,
    keyboardVisible: useKeyboardShown(),
    alwaysShowIcon: layout.alwaysShowChatStateIcon,
  }

  switch (state) {
    case 'loading':
      // Loading gets no texts, only the common props.
      return <LoadingState {...common} />
    case 'empty':
      return <EmptyState {...common} title={labels.chatEmptyTitle} message={labels.chatEmptyMessage} />
    case 'error':
      // The handler may be undefined; the stock view then leaves out its button, whatever the
      // label is.
      return (
        <ErrorState
          {...common}
          title={labels.chatErrorTitle}
          message={labels.chatErrorMessage}
          resetLabel={labels.chatErrorRetryLabel}
          resetError={resetError}
        />
      )
  }
}
