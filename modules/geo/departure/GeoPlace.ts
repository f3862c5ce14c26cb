/*
 * Describes a place as the different queries deliver it and turns it into what rows and chips
 * draw: metro line markers, and a name with a subtitle.
 */
import type {MetroLineColors} from '~/shared/ui/uikit'

export const GeoPlacesTypes = {GITY: 'GITY', CITY: 'CITY'} as const

/** Saved and similar places come with `lines`; found ones with `colors`, `title` and their ancestors. */
export interface GeoPlace {
  id: string
  name?: string | null
  typ?: string | null
  title?: string | null
  explaining_ancestor?: string | null
  parentIds?: (string | null)[] | null
  geoCity?: {_id: string} | null
  lines?: ({color?: string | null; isOutlineColor?: boolean | null} | null)[] | null
  colors?: MetroLineColors[] | null
  /** Chosen, or lying in a chosen place. */
  isSelected?: boolean
}

/**
 * A given `colors` wins even when it is empty. Otherwise a line with 'F07E24' becomes a
 * `fillColor` of '#F07E24', and lines without a colour are skipped.
 */
export function getLineColorsFromGeoPlace({typ, colors, lines}: GeoPlace): MetroLineColors[] {
  if (typ?.toLowerCase() !== 'metro') return []
  return (
    colors ??
    (lines ?? []).flatMap<MetroLineColors>(line =>
      line?.color ? {[line.isOutlineColor ? 'outlineColor' : 'fillColor']: `#${line.color}`} : [],
    )
  )
}

const NAMED_BARE = ['city', 'gity', 'metro']

/**
 * Cities, metro stations and untitled places keep their bare name; others get the title in front
 * and the ancestor as subtitle.
 */
export function getNameAndSubtitleFromGeoPlace({name, typ, title, explaining_ancestor}: GeoPlace) {
  return !title || NAMED_BARE.includes(typ?.toLowerCase() ?? '')
    ? {name: name ?? '', subtitle: ''}
    : {name: `${title} ${name ?? ''}`, subtitle: explaining_ancestor ?? ''}
}
