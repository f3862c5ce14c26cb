/*
 * Offers two ways to share the profile in one sheet: the link itself, through the system's share
 * screen, and buttons for the social networks in the profile's data. The link is built from the
 * profile's id and domain, while each network brings its own ready link and icon. Both ways report
 * to the same analytics event, with a different share type.
 */
import {openShareScreen} from '@vandro/ke-common/openShareScreen'
import {tryOpenLink} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {TextInput, View} from 'react-native'
import {SvgUri} from 'react-native-svg'
import {
  getProfileLink,
  type ProfileHeadInfo,
  ProfileHeadInfoAnalytics,
  ProfileHeadInfoAvailableSharing as Sharing,
} from '~/entities/ke-profile-entity'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16Share} from '~/shared/ui/uikit/icons'
import {ModalShutter, NativeTouchable, Text, Typography} from '~/shared/ui/uikit-rke'

interface Props extends Pick<ProfileHeadInfo, 'socialNetworks' | 'zelkoDomain'> {
  isVisible: boolean
  profileId: string
  onClose(): void
}

/**
 * The link is opened for any network, but only vk and ok are counted. Another id, or a missing
 * one, opens without an event.
 */
function shareThrough(network: string | null | undefined, link: string) {
  tryOpenLink(link)
  if (network === Sharing.vk || network === Sharing.ok)
    ProfileHeadInfoAnalytics.ProfileShareSubmit({share_type: network})
}

/** Passes on the address of the profile's public page. */
export function ShareModal({isVisible, profileId, socialNetworks, zelkoDomain, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The field shows the same string that shareLink sends, so what the specialist sees is what gets
  // shared.
  const profileLink = getProfileLink(profileId, zelkoDomain)

  // The event is sent when the share screen is requested, so it says nothing about whether the
  // sharing was completed.
  function shareLink() {
    ProfileHeadInfoAnalytics.ProfileShareSubmit({share_type: Sharing.link})
    void openShareScreen({message: profileLink})
  }

  // A network without an icon or a link is left out. The others divide the row equally: of three
  // networks with one lacking an icon, two remain and take half of the row each, less the gap. The
  // check of the list's length is made a boolean because a bare 0 would be rendered as text
  // outside a Text.
  return (
    <ModalShutter hideCloseButton headerWithDash isVisible={isVisible} onClose={onClose}>
      <View style={styles.content}>
        <ShareModalRowItem title="Скопировать ссылку">
          <View style={styles.field}>
            <TextInput readOnly value={profileLink} style={styles.link} />
            <NativeTouchable accessibilityLabel="Поделиться ссылкой" style={styles.share} onPress={shareLink}>
              <Icon16Share />
            </NativeTouchable>
          </View>
        </ShareModalRowItem>
        {!!socialNetworks?.length && (
          <ShareModalRowItem title="Поделиться через">
            <View style={styles.networks}>
              {socialNetworks.map(({id, icon, link}) =>
                icon && link ? (
                  <View key={link} style={styles.networkCell}>
                    <NativeTouchable
                      testID={`share_${id}`}
                      style={styles.network}
                      onPress={() => shareThrough(id, link)}
                    >
                      <SvgUri uri={icon} width={24} height={24} />
                    </NativeTouchable>
                  </View>
                ) : null,
              )}
            </View>
          </ShareModalRowItem>
        )}
      </View>
    </ModalShutter>
  )
}

/**
 * Gives both parts of the sheet the same heading and spacing; the content is up to the caller.
 */
function ShareModalRowItem({title, children}: PropsWithChildren<{title: string}>) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.row}>
      <Text style={Typography.headline.m.medium}>{title}</Text>
      {children}
    </View>
  )
}

/**
 * Keeps the share button beside the link as tall as the network buttons.
 */
const ROW_HEIGHT = 44

/**
 * The link's field takes the width that the share button leaves. Its zero minimum width lets it
 * shrink, so a long address doesn't push the button out of the row.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  content: {padding: spaces[4]},
  row: {gap: spaces[2], marginBottom: spaces[6]},
  field: {
    flexDirection: 'row',
    paddingLeft: spaces[3],
    borderWidth: 1,
    borderColor: colors.g280,
    borderRadius: radii.xs,
    backgroundColor: colors.g200,
  },
  link: {...Typography.body.m.regular, flex: 1, minWidth: 0, padding: 0, color: colors.g500},
  share: {width: 38, height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center'},
  networks: {flexDirection: 'row', gap: spaces[2]},
  networkCell: {flex: 1},
  network: {
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.xs,
    backgroundColor: colors.g250,
  },
}))
