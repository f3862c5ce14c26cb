/*
 * Draws the top of the profile page from one head record and holds the visibility of its two
 * sheets. The share sheet depends on local state set by the button in the card. The referral sheet
 * follows the route: useLinkedSheet raises its flag when the route's actionParam equals
 * ACTION_MODAL_REFERRAL. The record's fields go down to the child blocks, and a press on the
 * rating goes back up through onRankPress.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {useState} from 'react'
import {View} from 'react-native'
import {getReferralBanner} from '~/entities/interface-data'
import {
  ACTION_MODAL_REFERRAL,
  type ProfileHeadInfo,
  ProfileHeadInfoAnalytics,
} from '~/entities/ke-profile-entity'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16CheckVerifiedSolid, Icon16Share} from '~/shared/ui/uikit/icons'
import {changeRgbaAlpha} from '~/shared/ui/uikit/utils/changeRgbaAlpha'
import {NativeTouchable, Text, Typography} from '~/shared/ui/uikit-rke'
import {ReferralModal} from '../sharing/ReferralModal'
import {ShareModal} from '../sharing/ShareModal'
import {PassportVerification} from '../verification/PassportVerification'
import {Avatar} from './Avatar'
import {getVisibleBadges} from './headRules'
import {NameRow} from './NameRow'
import {Stats} from './Stats'
import {useLinkedSheet} from './useLinkedSheet'

/** The head of the profile: the passport check's notice, the photo, the rating, the name and the badges. */
export function HeadInfo({onRankPress, ...profile}: ProfileHeadInfo & {onRankPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  const referral = useAppSelector(getReferralBanner)
  // Runs even while there is no referral, since a hook can't be conditional. If the link comes
  // before the banner's data, the flag is already true and the sheet appears as soon as the
  // referral is there.
  const referralSheet = useLinkedSheet(ACTION_MODAL_REFERRAL)
  const [isSharing, setSharing] = useState(false)

  function share() {
    setSharing(true)
    ProfileHeadInfoAnalytics.ProfileShareClick()
  }

  return (
    <>
      <PassportVerification data={profile.sumsubVerification} />
      <View testID="profile_head" style={styles.card}>
        <View style={styles.firstRow}>
          <Avatar src={profile.avatar} isOrg={profile.isOrg} />
          <Stats {...profile} profileId={profile._id} onRankPress={onRankPress} />
          <NativeTouchable accessibilityLabel="Поделиться анкетой" style={styles.share} onPress={share}>
            <Icon16Share />
          </NativeTouchable>
        </View>
        <NameRow fullName={profile.fullName} moderations={profile.prepActiveModerations} />
        <Badges badges={profile.badges} />
      </View>
      {referral && (
        <ReferralModal
          isVisible={referralSheet.isVisible}
          referral={referral}
          onClose={referralSheet.close}
        />
      )}
      <ShareModal
        isVisible={isSharing}
        profileId={profile._id}
        socialNetworks={profile.socialNetworks}
        zelkoDomain={profile.zelkoDomain}
        onClose={() => setSharing(false)}
      />
    </>
  )
}

/**
 * Of the badges "top" and "verified" only the second becomes a chip, because getVisibleBadges
 * drops types it doesn't know.
 */
function Badges({badges}: Pick<ProfileHeadInfo, 'badges'>) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const visible = getVisibleBadges(badges)
  // Covers both a missing list, for which the filter gives undefined, and one with nothing left in
  // it. Without this the row's top margin would remain as an empty gap.
  if (!visible?.length) return null
  return (
    <View style={styles.badges}>
      {visible.map(({text}) => (
        <View key={text} style={styles.badge}>
          <Icon16CheckVerifiedSolid color={colors.success500} />
          <Text style={Typography.caption.l.regular}>{text}</Text>
        </View>
      ))}
    </View>
  )
}

/**
 * The share button is positioned absolutely in the first row, so it takes no width from the photo
 * and the statistics.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}, currentBreakpoint}) => ({
  card: {
    marginTop: spaces[2],
    padding: spaces[currentBreakpoint === 's' ? 4 : 6],
    borderRadius: radii.l,
    backgroundColor: colors.g100,
  },
  firstRow: {flexDirection: 'row'},
  share: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: spaces[2],
    borderRadius: radii.xs,
    backgroundColor: colors.g250,
  },
  badges: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[2], marginTop: spaces[6]},
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[1],
    padding: spaces[2],
    borderRadius: radii.xs,
    backgroundColor: changeRgbaAlpha(colors.g500, 0.05),
  },
}))
