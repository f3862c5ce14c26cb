/*
 * Shows the chosen services as chips under a section title. The title and the body of a chip share
 * one handler, which opens the choice of services, while the cross of a chip removes just that
 * service by its id. Without services only the title remains.
 */
import {StyleSheet, View} from 'react-native'
import {compareSuggestServicesByNameLength} from '~/entities/suggest'
import {TouchableOpacity} from '~/platform/touch'
import {Chip, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16XClose} from '~/shared/ui/uikit/icons'
import {EditSectionTitle} from '../components/EditSectionTitle'
import type {PhotoService} from '../data/records'
import {SERVICES_PARAMETER_HEADER} from '../data/texts'
import {galleryEditScreenStyles} from '../editor/galleryEditScreenStyles'

interface Props {
  services: PhotoService[]
  hasError?: boolean
  onAddServicesPress(): void
  onRemoveService(id: number): void
}

/** The editor's section with the services that a photo shows. */
export function ServicesBlock({services, hasError, onAddServicesPress, onRemoveService}: Props) {
  const {parameterContainer, servicesList} = useStyleSheet(galleryEditScreenStyles)
  const hasItems = services.length > 0
  // The list is copied before sorting, because sort works in place and the array belongs to the
  // caller. Ids serve as React keys, so they must not repeat within the list.
  return (
    <View style={parameterContainer}>
      <EditSectionTitle
        title={SERVICES_PARAMETER_HEADER}
        hasItems={hasItems}
        hasError={hasError}
        onPress={onAddServicesPress}
      />
      {hasItems && (
        <View style={servicesList}>
          {[...services].sort(compareSuggestServicesByNameLength).map(({id, name}) => (
            <ServiceChip
              key={id}
              label={name}
              onPress={onAddServicesPress}
              onRemove={() => onRemoveService(id)}
            />
          ))}
        </View>
      )}
    </View>
  )
}

interface ChipProps {
  label: string
  onPress(): void
  onRemove?(): void
}

export function ServiceChip({label, onPress, onRemove}: ChipProps) {
  // Stays undefined without onRemove, and the chip is then given no icon. The hit slop widens the
  // small cross by 8 points on each side.
  const cross = onRemove && (
    <TouchableOpacity
      testID="ServiceChipRemove"
      accessibilityLabel={`Убрать: ${label}`}
      hitSlop={8}
      onPress={onRemove}
    >
      <Icon16XClose />
    </TouchableOpacity>
  )
  return (
    <Chip testID="ServiceChip" size="s" style={styles.chip} iconRight={cross} onPress={onPress}>
      <Typography numberOfLines={1} style={styles.label}>
        {label}
      </Typography>
    </Chip>
  )
}

/**
 * A long name is cut to one line within the width of the row instead of pushing the chip past it.
 */
const styles = StyleSheet.create({chip: {maxWidth: '100%'}, label: {fontSize: 15}})
