/*
 * Puts a text and an optional subtext over a ring of segments. The type picks both the ring and
 * the style of the text, while the same `level` serves as a tariff level for one ring and as a
 * count for the other.
 */
import type {PropsWithChildren} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {Tokens} from '../tokens/Tokens'
import {DiagramForTmlLevel, DiagramForZayavkaCount, ProfileStatsDiagramSize} from './diagrams'

interface Props {
  /** "TML_LEVEL" or "ZAYAVKA_COUNT". Any other, which a server may send, draws nothing. */
  type: string
  level: number
  text?: string | null
  subtext?: string | null
  size: ProfileStatsDiagramSize
  isBlocked?: boolean
}

/** A ring whose segments show the level of the commission tariff, or a number of bids. */
export function ProfileStatsDiagram({type, level, text, subtext, size, isBlocked = false}: Props) {
  const isLevel = type === 'TML_LEVEL'
  // Past this check there are two cases left, so `isLevel` alone can choose between them below.
  if (!isLevel && type !== 'ZAYAVKA_COUNT') return null
  const countStyle = size === ProfileStatsDiagramSize.SMALL ? styles.smallCount : styles.bigCount

  // Blocking fades the whole diagram to half; the level ring also switches to its disabled
  // colours, while the count ring keeps its own.
  return (
    <View style={isBlocked && styles.blocked}>
      {isLevel ? (
        <DiagramForTmlLevel level={level} disabled={isBlocked} size={size} />
      ) : (
        <DiagramForZayavkaCount zayavkaCount={level} size={size} />
      )}
      <View style={styles.texts}>
        <Text style={isLevel ? styles.level : countStyle}>{text}</Text>
        {subtext ? <Text style={styles.subtext}>{subtext}</Text> : null}
      </View>
    </View>
  )
}

export function ProfileStatsDiagramContainer({children}: PropsWithChildren) {
  return <View style={styles.container}>{children}</View>
}

const fonts = TOKENS.oldFonts.m

/**
 * In `texts` the `top` has to follow the spread to replace its 0. With the bottom still at 0, a
 * top of 18 moves the centre of the texts 9 down from the middle of the drawing.
 */
const styles = StyleSheet.create({
  container: {flexDirection: 'row', justifyContent: 'center', marginBottom: 32},
  blocked: {opacity: 0.5},
  texts: {...StyleSheet.absoluteFill, top: 18, alignItems: 'center', justifyContent: 'center'},
  level: {...fonts.HeadingXL, color: Tokens.color.g500},
  smallCount: {...fonts.BodyMCompactSemiBold, color: Tokens.color.blue300},
  bigCount: {...fonts.HeadingS, color: Tokens.color.blue300},
  subtext: {...fonts.BodyMCompact, color: Tokens.color.g500},
})
