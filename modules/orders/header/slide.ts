import {EASE_IN_OUT} from '~/shared/ui/uikit/tokens/easings'

/** The overlay and the button on it move alike. */
export const SLIDE = {duration: 200, easing: EASE_IN_OUT}
