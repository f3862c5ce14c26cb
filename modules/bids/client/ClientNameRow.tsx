/*
 * Draws a client's avatar, name and online status as one row that can be pressed. The row passes
 * the name and picture to the avatar and the status to the text below the name. Both derive the
 * online flag from the same status with the same helper, so the avatar's mark and the text's
 * colour agree.
 */
import {useAsTimePasses} from '@vandro/hooks'
import {type ReactNode, useMemo} from 'react'
import {Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {formatOnlineTimestamp, onlineStatusToBoolean} from '~/entities/messenger'
import type {ClientCardData, OnlineStatus} from '~/entities/order'
import {Avatar, type AvatarProps, TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'

interface Props {
  clientData: ClientCardData
  /** Stands under the online text. */
  additionalInfo?: ReactNode
  style?: StyleProp<ViewStyle>
  onPress?(): void
}

export function ClientNameRow({
  clientData: {name, avatarUrl, onlineStatus},
  additionalInfo,
  style,
  onPress,
}: Props) {
  // Without onPress the row is disabled and loses its chevron, so it doesn't look like something
  // to open. The caller's style comes last and wins over the row's own.
  return (
    <Pressable testID="client_name_row" disabled={!onPress} onPress={onPress} style={[styles.row, style]}>
      <ClientAvatar
        size="s"
        name={name}
        uri={avatarUrl}
        isOnline={onlineStatusToBoolean(onlineStatus?.status)}
      />
      <View style={styles.texts}>
        {!!name && (
          <Typography font="HeadingXS" numberOfLines={2}>
            {name}
          </Typography>
        )}
        <OnlineStatusView onlineStatus={onlineStatus} />
        {additionalInfo}
      </View>
      {onPress && <Icon24ChevronRight color={TOKENS.colors.g400} />}
    </Pressable>
  )
}

type ClientAvatarProps = Pick<AvatarProps, 'size' | 'isOnline'> & {name?: string; uri?: string}

export function ClientAvatar({name, uri, ...look}: ClientAvatarProps) {
  // The source object stays the same while the address does, so a render for another reason hands
  // the avatar no new picture. An empty address counts as none.
  const source = useMemo(() => (uri ? {uri} : undefined), [uri])
  // Destructuring takes the first whole code point: "Анна" gives "А", and a leading emoji isn't
  // cut in half. A missing or empty name gives undefined.
  const [letter] = name ?? ''
  const backgroundColor = Avatar.getAvatarBackgroundColorByPlaceholderLetter(letter)
  return (
    <Avatar {...look} circled source={source} placeholderLetter={letter} imageStyle={{backgroundColor}} />
  )
}

export function OnlineStatusView({
  onlineStatus,
  style,
}: {
  onlineStatus?: OnlineStatus
  style?: StyleProp<TextStyle>
}) {
  const isOnline = onlineStatusToBoolean(onlineStatus?.status)
  const text = useAsTimePasses(() => formatOnlineTimestamp(isOnline, onlineStatus?.lastOnlineTs))
  return (
    <Typography font="BodyS" color={isOnline ? 'success500' : 'g450'} style={style}>
      {text}
    </Typography>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  texts: {flex: 1, gap: 2},
})
