import {useAsTimePasses} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {appendProtocol} from '@vandro/utils'
import {StyleSheet, Text, View, type ViewProps} from 'react-native'
import {
  type ChatUserStatus,
  formatOnlineTimestamp,
  getChatAvatarImage,
  getChatOfType,
  getClientOnlineStatusData,
  getOrderMessengersMap,
  isChatTypeClientChat,
  onlineStatusToBoolean,
} from '~/entities/messenger'
import {useNotifyIsTypingQuery} from '~/libs/chat-widget'
import {Typography} from '~/shared/ui/uikit'
import {Typography as OlderFonts} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {ChatAvatar} from '../../ChatAvatar'

interface Props extends Pick<ViewProps, 'onLayout'> {
  orderId: string
  chatType: string
}

/** Whom the specialist is talking to. */
export function Header({orderId, chatType, onLayout}: Props) {
  const messenger = useAppSelector(state => getOrderMessengersMap(state)[orderId])
  const chat = getChatOfType(chatType, messenger)
  const typing = useNotifyIsTypingQuery(chat?._id ?? '')
  if (!chat?.msngrEnrich) return null

  const title = (isChatTypeClientChat(chatType) ? chat.msngrEnrich.name : chat.msngrEnrich.userTypeName) ?? ''
  const onlineStatus = getClientOnlineStatusData(chat._id, messenger)
  const picture = getChatAvatarImage(chat)

  return (
    <View testID="chat_header_container" style={styles.row} onLayout={onLayout}>
      <ChatAvatar
        name={title}
        source={picture ? {uri: appendProtocol(picture)} : undefined}
        isOnline={onlineStatusToBoolean(onlineStatus?.status)}
      />
      <View style={styles.column}>
        {title ? (
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        ) : null}
        {typing.length > 0 ? (
          <TypingIndicator />
        ) : (
          onlineStatus && <OnlineStatus onlineStatus={onlineStatus} />
        )}
      </View>
    </View>
  )
}

export function TypingIndicator() {
  return (
    <Typography testID="typing_indicator" font="BodyS" color="g400">
      Печатает...
    </Typography>
  )
}

function OnlineStatus({onlineStatus: {status, lastOnlineTs}}: {onlineStatus: ChatUserStatus}) {
  const isOnline = onlineStatusToBoolean(status)
  const text = useAsTimePasses(() => formatOnlineTimestamp(isOnline, lastOnlineTs))
  return (
    <Text testID="status_text" numberOfLines={1} style={[styles.status, isOnline && styles.online]}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  row: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8},
  column: {flex: 1},
  title: {...OlderFonts.body.m.bold, color: Tokens.color.g500},
  status: {...OlderFonts.caption.m.regular, color: Tokens.color.blackAlpha72},
  online: {color: Tokens.color.success500},
})
