import {useAtomValue} from 'jotai'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {profileAtom} from '~/entities/ke-profile-entity'
import {createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16BonusSolid, Icon24BonusSolid} from '~/shared/ui/uikit/icons'
import {Accordion} from '~/shared/ui/uikit-rke'
import {cardStyles} from '../BalanceCard'
import {countText} from './amounts'

/** The specialist's bonuses; opened, it tells when each portion burns. */
export function BonusInfo({style}: {style?: StyleProp<ViewStyle>}) {
  const styles = useStyleSheet(styleSheet)
  const {square, grown} = useStyleSheet(cardStyles)
  const bonus = useAtomValue(profileAtom)?.bonus
  if (!bonus?.value) return null

  const header = (
    <View style={grown}>
      <Typography font="BodyM" color="textSecondary">
        Ваши бонусы
      </Typography>
      <View style={styles.count}>
        <Typography font="HeadingS">{countText(bonus.value)}</Typography>
        <Icon24BonusSolid color={TOKENS.colors.success} />
      </View>
    </View>
  )

  return (
    <View testID="bonus_info" style={style}>
      <Accordion header={header} chevronStyle={[square, styles.atEdge]}>
        {bonus.details?.map(({count, burnDay, isDanger}, index) => (
          <View key={burnDay + count} style={[styles.row, index > 0 && styles.divided]}>
            <View style={styles.count}>
              <Typography font="BodyL">{countText(count)}</Typography>
              <Icon16BonusSolid color={TOKENS.colors.success} />
            </View>
            <Typography font="BodyM" color={isDanger ? 'errorText' : 'textSecondary'}>
              {burnDay}
            </Typography>
          </View>
        ))}
        {!!bonus.description && (
          <Typography font="BodyM" color="textSecondary">
            {bonus.description}
          </Typography>
        )}
      </Accordion>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  // The accordion keeps its chevron away from the edge, where the other cards have theirs.
  atEdge: {marginRight: -12},
  count: {flexDirection: 'row', alignItems: 'center', gap: spaces[1]},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spaces[3],
  },
  divided: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.borderSecondary},
}))
