/*
 * Shows three pressable rows beside the photo: the rating, the number of reviews and the "great"
 * badge. Each text is worked out during render, with a fallback for missing data, so no row
 * disappears. The rating's press is left to the parent, while the other two rows count the click
 * and open a page themselves.
 */
import {openUrl} from '@vandro/rke-navigation'
import {plural} from '@vandro/utils'
import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  getProfileLink,
  HOW_TO_ACHIVE_GREAT_BADGE_GUIDE_URL,
  type ProfileHeadInfo,
  ProfileHeadInfoAnalytics,
} from '~/entities/ke-profile-entity'
import {useTheme} from '~/shared/ui/uikit'
import {Icon24Like, Icon24MessageReview, Icon24Star01} from '~/shared/ui/uikit/icons'
import {NativeTouchable, Text, Typography} from '~/shared/ui/uikit-rke'
import {getGreatBadge} from './headRules'

interface Props
  extends Pick<ProfileHeadInfo, 'averageReviewsRank' | 'reviewsCount' | 'trustBadges' | 'zelkoDomain'> {
  profileId: string
  onRankPress(): void
}

/** What clients think of the specialist. */
export function Stats({
  profileId,
  averageReviewsRank,
  reviewsCount,
  trustBadges,
  zelkoDomain,
  onRankPress,
}: Props) {
  // Without a badge of the type "great" the title falls back to a default one, and the row is
  // dimmed rather than hidden.
  const {isGreatBadgeAchieved, greatBadgeTitle} = getGreatBadge(trustBadges)
  // Both null and 0 mean that there is no rating yet. A rank of 4.876 is shown as "4,88", with the
  // Russian decimal comma and at most two decimals.
  const rank = averageReviewsRank
    ? averageReviewsRank.toLocaleString('ru-RU', {maximumFractionDigits: 2})
    : 'Нет оценок'
  // A count of 0 also takes the fallback, so "0 отзывов" is never shown.
  const reviews = reviewsCount
    ? `${reviewsCount} ${plural(reviewsCount, 'отзыв', 'отзыва', 'отзывов')}`
    : 'Нет отзывов'

  function openReviews() {
    ProfileHeadInfoAnalytics.ProfileReviewsClick()
    void openUrl(`${getProfileLink(profileId, zelkoDomain)}/#reviews-tab`, 'Отзывы', false)
  }

  // The row can be pressed in both states, so the event tells whether the badge had been achieved.
  function openBadgeGuide() {
    ProfileHeadInfoAnalytics.ProfileGreatBadgeClick({is_great_badge_achieved: isGreatBadgeAchieved})
    void openUrl(HOW_TO_ACHIVE_GREAT_BADGE_GUIDE_URL, 'Справка', false)
  }

  return (
    <View style={styles.column}>
      <Item Icon={Icon24Star01} text={rank} onPress={onRankPress} />
      <Item Icon={Icon24MessageReview} text={reviews} onPress={openReviews} />
      <View style={!isGreatBadgeAchieved && styles.unachieved}>
        <Item Icon={Icon24Like} text={greatBadgeTitle} onPress={openBadgeGuide} />
      </View>
    </View>
  )
}

function Item({Icon, text, onPress}: {Icon: ComponentType<{color: string}>; text: string; onPress(): void}) {
  const {colors} = useTheme()
  return (
    <NativeTouchable style={styles.item} onPress={onPress}>
      <Icon color={colors.g500} />
      <Text style={styles.text}>{text}</Text>
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({
  column: {flexShrink: 1, justifyContent: 'flex-end', marginLeft: 20},
  item: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6},
  text: {...Typography.body.m.medium, flexShrink: 1},
  unachieved: {opacity: 0.32},
})
