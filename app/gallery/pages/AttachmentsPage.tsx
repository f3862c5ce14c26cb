import {getCDNUrl} from '@vandro/utils/cdn'
import {useState} from 'react'
import {type PickedFile, takeMultipleImagesFromLibrary} from '~/shared/ui/uikit/components/ImagePickers'
import {AttachFiles} from '~/shared/ui/uikit/exports/media'
import {Specimen} from '../Specimen'

const photo = {
  imgPreview: {uri: getCDNUrl('photos/plumbing-1-w32.jpg')},
  imgOriginal: getCDNUrl('photos/plumbing-1-w620.jpg'),
}

export default function AttachmentsPage() {
  const [picked, setPicked] = useState<PickedFile[]>([])
  return (
    <>
      {(['m', 's'] as const).map(size => (
        <Specimen key={size} title={`AttachFiles, ${size}`} inRow>
          <AttachFiles type="preview" size={size} {...photo} hasCloseButton />
          <AttachFiles type="preview" size={size} {...photo} text="+3" />
          <AttachFiles type="loading" size={size} />
          <AttachFiles type="error" size={size} />
          <AttachFiles type="doc" size={size} filename="Договор_на_ремонт_квартиры.pdf" />
          <AttachFiles type="plus" size={size} helpText="Фото" backgroundMode="white" />
        </Specimen>
      ))}
      <Specimen title="Photos from the gallery" inRow>
        {picked.map(file => (
          <AttachFiles
            key={file.uri}
            type="preview"
            size="m"
            imgPreview={file}
            hasCloseButton
            onClose={() => setPicked(picked.filter(other => other !== file))}
          />
        ))}
        <AttachFiles type="plus" size="m" onPress={() => takeMultipleImagesFromLibrary(setPicked)} />
      </Specimen>
    </>
  )
}
