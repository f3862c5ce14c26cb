import type {SnippetLocation} from '~/entities/ke-orders-entity'
import {Typography} from '~/shared/ui/uikit'
import type {SizedIcon} from '~/shared/ui/uikit/icons'
import {Geoplaces, PLACE_SEPARATOR} from './Geoplaces'
import {IconLine} from './IconLine'

interface Props {
  location: SnippetLocation
  icon: SizedIcon
  testID: string
}

/** The dot stands before an address in any case, also where it only parts it from the icon. */
export function LocationBlock({location: {prefix, geoplaces, address, suffix}, icon, testID}: Props) {
  return (
    <IconLine icon={icon} testID={testID}>
      {!!prefix && `${prefix} `}
      {geoplaces && <Geoplaces lines={geoplaces} />}
      {!!address && PLACE_SEPARATOR + address}
      {!!suffix && <Typography font="inherit" color="g450">{` ${suffix}`}</Typography>}
    </IconLine>
  )
}
