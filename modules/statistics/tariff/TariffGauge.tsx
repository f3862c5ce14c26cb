/*
 * Adapts the server's tariff diagram to the kit's gauge, in a chosen size or big within its
 * container.
 */
import type {KeProfileStatsTmlDiagram} from '@vandro/network/schema.generated'
import {
  ProfileStatsDiagram,
  ProfileStatsDiagramContainer,
  ProfileStatsDiagramSize,
} from '~/shared/ui/uikit-rke'

interface Props {
  diagram: KeProfileStatsTmlDiagram
}

/**
 * The availability flag is taken out and turned round: tariffAvailable false becomes isBlocked
 * true. The other fields pass unchanged.
 */
export function TariffGauge({
  diagram: {tariffAvailable, ...diagram},
  size,
}: Props & {size: ProfileStatsDiagramSize}) {
  return <ProfileStatsDiagram {...diagram} isBlocked={!tariffAvailable} size={size} />
}

export function BigTariffGauge({diagram}: Props) {
  return (
    <ProfileStatsDiagramContainer>
      <TariffGauge diagram={diagram} size={ProfileStatsDiagramSize.BIG} />
    </ProfileStatsDiagramContainer>
  )
}
