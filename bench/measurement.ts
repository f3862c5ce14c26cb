/** A line of the table: what was measured, once for each run. */
export interface Result {
  what: string
  unit: string
  app: number[]
  /** The same on the bare reference page, or on what the remark names. */
  reference?: number[]
  remark?: string
}

/**
 * Each file in `measurements/` and `onRequest/` exports this as `measure`; `npm run bench <name of the file>` runs it
 * alone. It opens or builds only what it needs.
 */
export type Measure = () => Promise<Result[]>
