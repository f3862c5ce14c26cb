/*
 * Collects up to two explanations from the profile and the referral offer in one card. What is
 * there is decided before the frame is drawn, so that an empty card never appears.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {tryOpenLink} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {StyleSheet, View} from 'react-native'
import {getReferralBanner} from '~/entities/interface-data'
import {type ProfileRecord, profileAtom} from '~/entities/ke-profile-entity'
import {Divider, TextAction, Typography} from '~/shared/ui/uikit'
import {BalanceCard} from '../BalanceCard'
import {ReferralBanner} from './ReferralBanner'

type Announcement = NonNullable<ProfileRecord['whyShouldIPay']>

/**
 * A caption or a text is enough. An announcement that has only a link counts as absent, and so
 * does one whose strings are empty.
 */
const ifAnyText = (announcement?: Announcement | null) =>
  announcement?.caption || announcement?.text ? announcement : null

/** Why the specialist pays, when the money comes back, and how to earn some by inviting a colleague. */
export function HelpCard() {
  const profile = useAtomValue(profileAtom)
  // `ReferralBanner` reads the same selector and draws nothing without data, but the card around
  // it would still be drawn. That is why the question is asked here too.
  const hasReferral = !!useAppSelector(getReferralBanner)
  const why = ifAnyText(profile?.whyShouldIPay)
  const when = ifAnyText(profile?.whenReturnMoney)
  if (!why && !when && !hasReferral) return null
  return (
    <BalanceCard>
      {why && <HelpAnnouncementBlock helpAnnouncement={why} />}
      {why && when && <Divider />}
      {when && <HelpAnnouncementBlock helpAnnouncement={when} />}
      <ReferralBanner />
    </BalanceCard>
  )
}

/**
 * Each part stands for itself: a missing caption or text leaves no gap, and `howItWorksText` is
 * shown only together with its link.
 */
function HelpAnnouncementBlock({
  helpAnnouncement: {caption, text, howItWorksText, howItWorksLink},
}: {
  helpAnnouncement: Announcement
}) {
  return (
    <View style={styles.block}>
      {!!caption && <Typography font="HeadingS">{caption}</Typography>}
      {!!text && <Typography font="BodyM">{text}</Typography>}
      {!!howItWorksLink && (
        <TextAction variant="link" onPress={() => tryOpenLink(howItWorksLink)}>
          {howItWorksText}
        </TextAction>
      )}
    </View>
  )
}

const styles = StyleSheet.create({block: {gap: 8}})
