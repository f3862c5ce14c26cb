/*
 * Renders a tariff's items as rows of an icon and a title, with no container of its own, so the
 * parent decides the gap between them.
 */
import compact from 'lodash/compact'
import {StyleSheet, View} from 'react-native'
import type {ComfortModalInfo} from '~/entities/ke-profile-entity'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {ServerIcon} from '../serverLooks'

/** One line for each thing that a tariff gives. */
export function IconItems({items, isSmall}: Pick<ComfortModalInfo, 'items'> & {isSmall?: boolean}) {
  // Null entries are dropped, and a missing list gives no rows. The title is the key, so it must
  // be unique within a list.
  return compact(items).map(({icon, title}) => (
    <View key={title} style={styles.item}>
      <ServerIcon name={icon} size={isSmall ? 16 : 24} />
      <Typography font={isSmall ? 'BodyMCompact' : 'BodyL'} style={styles.title}>
        {title}
      </Typography>
    </View>
  ))
}

const styles = StyleSheet.create({
  item: {flexDirection: 'row', alignItems: 'center', gap: TOKENS.spaces.m[3]},
  title: {flex: 1},
})
