import {findBrowser} from './findBrowser'

/** Unpacks the browser once, before several tests look for it at the same time. */
export default findBrowser
