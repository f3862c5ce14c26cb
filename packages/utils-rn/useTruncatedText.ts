// No screen reaches this.
import {useState} from 'react'
import type {TextLine} from '~/platform/textLines/contract'

export const TRUNCATED_ROWS_COUNT = 3
const MOST_ROWS_SHOWN_WHOLE = 6

/** The beginning of a long text, null for a short one. Only the lines of the first render are looked at. */
export function useTruncatedText(lines: readonly TextLine[]) {
  const [kept] = useState(() =>
    lines.length > MOST_ROWS_SHOWN_WHOLE ? lines.slice(0, TRUNCATED_ROWS_COUNT) : undefined,
  )
  const [truncatedText, setTruncatedText] = useState(() => kept?.map(line => line.text).join('') ?? null)
  return {
    truncatedText,
    setTruncatedText,
    truncatedTextLastLineWidth: kept?.at(-1)?.width ?? 0,
    fullLinesCount: lines.length,
  }
}
