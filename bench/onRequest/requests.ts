import type {Measure} from '../measurement'
import {countsOf} from '../tools/countsOf'

/** What one phone asks of a server in trouble, and what a message waits behind on a slow one. */
export const measure: Measure = () => countsOf('@requests')
