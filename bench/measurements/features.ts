import type {Measure} from '../measurement'
import {countsOf} from '../tools/countsOf'

/** What the features draw. */
export const measure: Measure = () => countsOf('@counts')
