import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {A11LABEL_BACK, useRkeNavigation} from '@vandro/rke-navigation'
import {appendProtocol} from '@vandro/utils'
import {IS_IOS} from '@vandro/utils-rn'
import {Pressable, TouchableOpacity, View} from 'react-native'
import {createOrderSelector} from '~/entities/order'
import {asBackArrow} from '~/platform/secondTap'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ArrowLeft} from '~/shared/ui/uikit/icons'
import {ClientAvatar, OnlineStatusView} from '../../client/ClientNameRow'

function useOrderUserNavigationBarData(orderId: string) {
  const {klfio, klonline, avatars} = useAppSelector(createOrderSelector(orderId))?.full_view ?? {}
  const picture = avatars?.listing || avatars?.original
  return {name: klfio, onlineStatus: klonline, avatarImageUrl: picture && appendProtocol(picture)}
}

/** Whose order the bid is for, and the way back. */
export function Header({orderId, openClientShutter}: {orderId: string; openClientShutter(): void}) {
  const styles = useStyleSheet(styleSheet)
  const navigation = useRkeNavigation()
  const {name, onlineStatus, avatarImageUrl} = useOrderUserNavigationBarData(orderId)
  return (
    <View style={styles.header}>
      <TouchableOpacity
        ref={asBackArrow}
        accessibilityRole="button"
        testID="bid_form_back"
        accessibilityLabel={A11LABEL_BACK}
        style={styles.back}
        onPress={() => navigation.goBack()}
      >
        <Icon24ArrowLeft />
      </TouchableOpacity>
      <Pressable testID="bid_form_client" style={styles.client} onPress={openClientShutter}>
        <Typography font="inherit" numberOfLines={1} style={styles.name}>
          {name}
        </Typography>
        {onlineStatus && <OnlineStatusView onlineStatus={onlineStatus} style={styles.centred} />}
      </Pressable>
      <Pressable onPress={openClientShutter}>
        <ClientAvatar size="xs" name={name} uri={avatarImageUrl} />
      </Pressable>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {fonts, insets, spaces}}) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    marginTop: insets.top,
    paddingHorizontal: spaces[4],
  },
  back: {width: 40, height: 40, justifyContent: 'center'},
  client: {flex: 1, ...(IS_IOS ? {paddingHorizontal: 62, paddingBottom: 4} : {paddingRight: 16})},
  name: {...fonts.titleL, textAlign: 'center'},
  centred: {textAlign: 'center'},
}))
