/*
 * Joins the names into one text and, above the limit, adds a toggle between the short and the full
 * form. The choice lives in the component, so a new mount starts short.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {TextAction, Typography} from '~/shared/ui/uikit'

const SHORTLIST_LENGTH = 6

/** The services on an album's photos, in one line that a long list shortens at first. */
export function SpecialtiesLine({specialties}: {specialties: string[]}) {
  const [isExpanded, setIsExpanded] = useState(false)
  // Returns only after the hook, which has to run for an empty list too.
  if (specialties.length === 0) return null

  const isLong = specialties.length > SHORTLIST_LENGTH
  // Seven names become six and '...'.
  const shown = isLong && !isExpanded ? [...specialties.slice(0, SHORTLIST_LENGTH), '...'] : specialties
  return (
    <View style={styles.line}>
      <Typography font="BodyM" color="textSecondary">
        {shown.join(' • ')}
      </Typography>
      {isLong && (
        <TextAction onPress={() => setIsExpanded(!isExpanded)}>
          {isExpanded ? 'Скрыть' : 'Смотреть ещё'}
        </TextAction>
      )}
    </View>
  )
}

const styles = StyleSheet.create({line: {alignItems: 'flex-start', gap: 4, marginHorizontal: 24}})
