/*
 * Turns benchmark runs into lines of padded text under one heading, each list of runs reduced to
 * its median and spread.
 */
import type {Result} from '../measurement'

const WIDTHS = [11, 58, 28, 28]

/**
 * A cell past the last width gets no padding; one longer than its width runs into the next.
 */
const line = (...cells: string[]) =>
  cells
    .map((cell, index) => cell.padEnd(WIDTHS[index] ?? 0))
    .join('')
    .trimEnd()

export const HEADING = `Median of the runs (lowest to highest), on a processor slowed down four times, with nobody listening to the console

${line('', '', 'App', 'Reference', 'Compared')}`

export const tableLine = (name: string, {what, unit, app, reference, remark = ''}: Result) =>
  reference
    ? line(name, what, summary(app, unit), summary(reference, unit), `${compared(app, reference)} ${remark}`)
    : line(name, what, summary(app, unit), remark)

function summary(values: number[], unit: string) {
  const middle = `${rounded(median(values))} ${unit}`.trim()
  return values.length === 1
    ? middle
    : `${middle} (${rounded(Math.min(...values))} to ${rounded(Math.max(...values))})`
}

/** A ratio, or the difference where the reference is nothing. */
function compared(app: number[], reference: number[]) {
  const [ours, bare] = [median(app), median(reference)]
  return bare ? `× ${(ours / bare).toFixed(2)}` : `+ ${rounded(ours)}`
}

/**
 * Sorts a copy, so the caller's runs keep their order. An even count gives the upper middle: [1,
 * 2, 3, 4] gives 3, and an empty list 0.
 */
function median(values: number[]) {
  const sorted = [...values].sort((one, other) => one - other)
  return sorted[Math.floor(sorted.length / 2)] ?? 0
}

const rounded = (value: number) => (value < 10 ? Number(value.toFixed(1)) : Math.round(value))
