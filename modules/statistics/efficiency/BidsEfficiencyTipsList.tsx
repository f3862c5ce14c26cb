/*
 * Sorts the server's tips by type and shows them in one block, the personal ones as coloured cards
 * above the plain general ones. The block needs both a title and at least one tip of a known type;
 * otherwise it renders nothing, not even its frame.
 */
import type {KeProfileStatsTip} from '@vandro/network/schema.generated'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24Advice, Icon24Zap} from '~/shared/ui/uikit/icons'
import {InfoBlock} from '~/shared/ui/uikit-rke'
import {StatsBlock} from '../frames'

const {colors} = TOKENS

interface Props {
  title?: string | null
  tips?: KeProfileStatsTip[] | null
  /** Under the general tips. */
  paddingBottom: number
}

/** The tips meant for this specialist stand out, above those meant for all. */
export const BidsEfficiencyTipsList = memo(({title, tips, paddingBottom}: Props) => {
  // Missing tips count as an empty list. The order within a type is the server's, and a tip of any
  // other type is left out.
  const ofType = (wanted: string) => tips?.filter(({type}) => type === wanted) ?? []
  const [personal, general] = [ofType('PERSONAL'), ofType('DEFAULT')]
  // Counts the sorted tips, not the given ones, so a list of unknown types alone does not leave a
  // title with nothing under it.
  if (!title || personal.length + general.length === 0) return null

  return (
    <StatsBlock testID="profile_stats_tips_view">
      <Typography font="HeadingS" style={styles.title}>
        {title}
      </Typography>
      {personal.length > 0 && <PersonalTipsList tips={personal} />}
      {general.length > 0 && <TipsList tips={general} paddingBottom={paddingBottom} />}
    </StatsBlock>
  )
})

/**
 * A missing title becomes an empty string here, so a tip may consist of its description alone.
 */
function PersonalTipsList({tips}: {tips: KeProfileStatsTip[]}) {
  return (
    <View style={styles.personalList}>
      {tips.map(({title, description}, place) => (
        <InfoBlock
          // biome-ignore lint/suspicious/noArrayIndexKey: a tip has no id.
          key={place}
          title={title ?? ''}
          description={description}
          iconComponent={<Icon24Zap color={colors.g500} />}
          backgroundColor={colors.warning300}
          styles={styles.personalTip}
        />
      ))}
    </View>
  )
}

/**
 * The padding belongs to this list, so it is not applied when there are only personal tips.
 */
function TipsList({tips, paddingBottom}: {tips: KeProfileStatsTip[]; paddingBottom: number}) {
  return (
    <View style={{paddingBottom}}>
      {tips.map(({title, description}, place) => (
        <InfoBlock
          // biome-ignore lint/suspicious/noArrayIndexKey: a tip has no id.
          key={place}
          title={title ?? ''}
          description={description}
          iconComponent={<Icon24Advice color={colors.g500} />}
          backgroundColor="transparent"
          withoutBorders
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  title: {marginBottom: 12},
  personalList: {paddingBottom: 4},
  personalTip: {marginBottom: 4},
})
