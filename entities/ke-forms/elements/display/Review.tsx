/*
 * Draws one review as a row, with a like or dislike mark on the left and its tags, caption, name
 * and date on the right.
 */
import compact from 'lodash/compact'
import {StyleSheet, View} from 'react-native'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon16DislikeSolid, Icon16LikeSolid} from '~/shared/ui/uikit/icons'
import type {ElementProps} from '../../body/formContext'

/**
 * A missing `positive` counts as a dislike. `compact` drops an empty name or date before the join,
 * so the dot stands only between two present values, and a lone date shows without it. Tags are
 * their own keys, so they must differ within one review.
 */
export function Review({element: {positive, tags, caption, name, date}}: ElementProps<'Review'>) {
  return (
    <View style={styles.row}>
      <View style={styles.mark}>
        {positive ? (
          <Icon16LikeSolid color={TOKENS.colors.success500} />
        ) : (
          <Icon16DislikeSolid color={TOKENS.colors.g450} />
        )}
      </View>
      <View style={styles.texts}>
        {tags?.map(tag => (
          <Typography key={tag} font="BodyM" color="g500">
            {tag}
          </Typography>
        ))}
        {!!caption && (
          <Typography font="BodyS" color="g400">
            {caption}
          </Typography>
        )}
        <Typography font="BodyS" color="g400">
          {compact([name, date]).join(' • ')}
        </Typography>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, marginTop: 16},
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: TOKENS.colors.g250,
  },
  texts: {flex: 1, gap: 2},
})
