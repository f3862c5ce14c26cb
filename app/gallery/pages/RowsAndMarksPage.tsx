/*
 * Shows text rows, dividers, gradients, metro marks and star ratings in their variants. Most of it
 * is static; the last specimen is a controlled StarGroup whose value goes down from state and
 * comes back through onChange. The metro data is prepared once on import and shared by the groups
 * that draw it.
 */
import {useState} from 'react'
import {Divider, Gradient, LoaderText, MetroGroup, StarGroup, TextRow, TOKENS} from '~/shared/ui/uikit'
import {Icon24ChevronRight, Icon24Home} from '~/shared/ui/uikit/icons'
import {Specimen} from '../Specimen'

/**
 * The page reverses a copy of this list, since reverse works in place and would flip the shared
 * one for the other groups too.
 */
const LINES = MetroGroup.getMetroItemDataByColor([
  {fillColor: '#E42313'},
  {fillColor: '#4FB04F'},
  {outlineColor: '#F6A600'},
])
const {accentBlue, accentPurple, g500} = TOKENS.colors

/**
 * The second gradient has the same g500 at both ends, so its hue stays put and just the opacity
 * changes, from 0 to 0.8. Its locations and end point are written on a scale of 0 to 100, not 0 to
 * 1.
 */
export default function RowsAndMarksPage() {
  // Marks are strings because '5+' is a value of its own, which a number couldn't tell from 5.
  const [mark, setMark] = useState('5+')
  return (
    <>
      <Specimen title="TextRow">
        <TextRow
          label="Адрес"
          subtitle="Второй подъезд"
          leading={<Icon24Home />}
          trailing={<Icon24ChevronRight />}
        >
          Тверская улица, 7
        </TextRow>
        <TextRow alignRight leading={<Icon24Home />}>
          У себя
        </TextRow>
        <TextRow disabled>Недоступно</TextRow>
      </Specimen>
      <Specimen title="Divider">
        <Divider />
        <Divider variant="bold" color="g300" />
        <Divider>Вчера</Divider>
        <Divider textPosition="middle">или</Divider>
      </Specimen>
      <Specimen title="LoaderText, Gradient">
        <LoaderText />
        <Gradient style={{height: 32}} colors={[accentBlue, accentPurple]} locations={[0, 100]} />
        <Gradient
          style={{height: 32}}
          end={{x: 0, y: 100}}
          colors={[g500, g500]}
          locations={[0, 100]}
          opacityColors={[0, 0.8]}
        />
      </Specimen>
      <Specimen title="MetroGroup" inRow>
        <MetroGroup data={LINES} />
        <MetroGroup data={[...LINES].reverse()} size="m" />
        <MetroGroup data={LINES} isAggregator />
        <MetroGroup data={LINES} isAggregator size="m" />
      </Specimen>
      <Specimen title="StarGroup" inRow>
        {['', '1', '2', '3', '4', '5', '5+'].map(value => (
          <StarGroup key={value} value={value} size="s" style={{marginRight: 16}} />
        ))}
        <StarGroup value="4" size="xs" />
        <StarGroup value="3" theme="dark" style={{backgroundColor: g500, padding: 8}} />
      </Specimen>
      <Specimen title="onChange">
        <StarGroup testID="rating" size="xl" value={mark} onChange={setMark} />
      </Specimen>
    </>
  )
}
