// No screen reaches this.
import {light} from './colors'

export const themes = {light}
