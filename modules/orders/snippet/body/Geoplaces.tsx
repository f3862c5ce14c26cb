import {MIDDLE_DOT, NBSP} from '@vandro/utils/characters'
import {Fragment} from 'react'
import {StyleSheet} from 'react-native'
import type {SnippetLocation} from '~/entities/ke-orders-entity'
import {MetroGroup} from '~/shared/ui/uikit'

export const PLACE_SEPARATOR = ` ${MIDDLE_DOT} `

/** Stands inside a text: the names of stations and districts, a station behind the marks of its metro lines. */
export function Geoplaces({lines}: {lines: NonNullable<SnippetLocation['geoplaces']>}) {
  return lines.map(({color: colors, name}, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a recycled row keeps its marks and only recolours them
    <Fragment key={place}>
      {place > 0 && PLACE_SEPARATOR}
      {!!colors?.length && (
        <>
          <MetroGroup data={colors.map(color => ({color, type: 'fill'}))} style={styles.marks} />
          {NBSP}
        </>
      )}
      {name}
    </Fragment>
  ))
}

// The marks stand on the text's baseline.
const styles = StyleSheet.create({marks: {paddingTop: 0, paddingBottom: 0}})
