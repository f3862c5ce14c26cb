import {light} from './colors'

export const themes = {light}
