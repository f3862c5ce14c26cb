/*
 * Draws a thousand identical rows on request, built either from the kit's components or from bare
 * React Native views, so the cost of the two can be compared. The buttons are made from the keys
 * of ROWS, and a press selects the row component that the whole list then uses.
 */
import {noop} from '@vandro/utils'
import {type ComponentType, useState} from 'react'
import {Pressable, StyleSheet, Text, View} from 'react-native'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {Specimen} from '../Specimen'

/**
 * Titles run from 1 to 1000 and are unique, which lets them serve as React keys.
 */
const TITLES = Array.from({length: 1000}, (_, index) => `Заказ № ${index + 1}`)
const DETAILS = 'Репетитор по математике, два раза в неделю'

/**
 * A new entry here gets its own button and a testID such as draw_kit or draw_plain.
 */
const ROWS: Record<string, ComponentType<{title: string}>> = {
  kit: ({title}) => (
    <View testID="row" style={styles.row}>
      <Typography font="HeadingXS">{title}</Typography>
      <Typography color="textSecondary">{DETAILS}</Typography>
      <Button size="s" onPress={noop}>
        Откликнуться
      </Button>
    </View>
  ),
  // Repeats the kit row by hand, with the same texts, testID and container style; a change to one
  // row should be mirrored in the other to keep the comparison fair.
  plain: ({title}) => (
    <View testID="row" style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.details}>{DETAILS}</Text>
      <Pressable role="button" style={styles.button} onPress={noop}>
        <Text style={styles.label} numberOfLines={1}>
          Откликнуться
        </Text>
      </Pressable>
    </View>
  ),
}

/** The same thousand rows, made of the kit or of plain views: what `npm run bench kit` times. */
export default function ManyRowsPage() {
  const [kind, setKind] = useState('')
  // While kind matches no key this is undefined, and no rows are drawn. Another kind is another
  // component type, so React unmounts all the rows and mounts new ones.
  const Row = ROWS[kind]
  return (
    <>
      <Specimen title="1,000 rows" inRow>
        {Object.keys(ROWS).map(name => (
          <Button
            key={name}
            testID={`draw_${name}`}
            variant="secondary"
            size="s"
            onPress={() => setKind(name)}
          >
            {name}
          </Button>
        ))}
      </Specimen>
      {Row && TITLES.map(title => <Row key={title} title={title} />)}
    </>
  )
}

const {colors, oldFonts} = TOKENS

const styles = StyleSheet.create({
  row: {padding: 16, gap: 4},
  title: {...oldFonts.m.HeadingXS, color: colors.textPrimary},
  details: {...oldFonts.m.BodyM, color: colors.textSecondary},
  button: {
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.controlPrimaryBrand,
  },
  label: {...oldFonts.m.HeadingXXS, color: colors.textInvertedPrimary},
})
