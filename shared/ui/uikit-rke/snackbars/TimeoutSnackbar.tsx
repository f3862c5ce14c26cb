// No screen reaches this, only the gallery.
import type {Ref} from 'react'
import {OpacityScaleAppear} from '../animations/OpacityScaleAppear'
import {type ShowHideHandle, ShowHideOnTimeout} from '../animations/ShowHideOnTimeout'
import {Snackbar, type SnackbarProps} from './Snackbar'

interface Props extends SnackbarProps {
  onHideAnimationEnd?: () => void
  ref?: Ref<ShowHideHandle>
}

/** Stays hidden until `show` is called through its reference. */
export function TimeoutSnackbar({onHideAnimationEnd, ref, ...snackbar}: Props) {
  return (
    <ShowHideOnTimeout
      ref={ref}
      onHideAnimationEnd={onHideAnimationEnd}
      renderChildren={(visible, onHidden) => (
        <OpacityScaleAppear visible={visible} onHideAnimationEnd={onHidden}>
          <Snackbar {...snackbar} />
        </OpacityScaleAppear>
      )}
    />
  )
}
