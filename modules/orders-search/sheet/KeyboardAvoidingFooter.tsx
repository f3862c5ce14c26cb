/*
 * Draws the bottom row of the search sheet: at the left how many orders match, at the right the
 * button that submits. The left button is there for its spinner and takes no taps.
 */
import {plural} from '@vandro/utils'
import {View} from 'react-native'
import {Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'

interface Props {
  snippetsCount?: number
  isLoadingCount: boolean
  onSubmit(): void
}

export function KeyboardAvoidingFooter({snippetsCount, isLoadingCount, onSubmit}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The zero stands in for a missing number. The words are still laid out, at zero opacity, so the
  // button keeps a width while it loads.
  const count = snippetsCount ?? 0
  // After a failed request the orders are not none, but not known.
  const isCountShown = !isLoadingCount && snippetsCount !== undefined
  // With snippetsCount 20 and a newer request running, the 20 is hidden, not shown as if it were
  // current.
  return (
    <View style={styles.row}>
      <Button testID="snippets_count_value" variant="tertiary" size="s" disabled loading={isLoadingCount}>
        <Typography font="HeadingXS" style={!isCountShown && styles.unseen}>
          {`${count} ${plural(count, 'заказ', 'заказа', 'заказов')}`}
        </Typography>
      </Button>
      <Button testID="fulltext_submit_button" variant="tertiary" size="s" onPress={onSubmit}>
        <Typography font="HeadingXS">Найти</Typography>
      </Button>
    </View>
  )
}

// In React's tools and warnings the footer is known by this name.
KeyboardAvoidingFooter.displayName = 'KeyboardAvoidingSubmitButton'

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spaces[2],
    borderTopWidth: 1,
    borderTopColor: colors.g200,
    backgroundColor: colors.g100,
  },
  unseen: {opacity: 0},
}))
