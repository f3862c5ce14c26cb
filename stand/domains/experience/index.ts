/*
 * Serves the education and experience of a specialist: the screen with its sections, saving and
 * deleting a record, and the pictures of its documents. Records live in a store shared through the
 * world, while uploaded pictures belong to this domain, and a record refers to its picture by name
 * only. A picture is therefore stored first and the record saved with the resulting name. The app
 * gets it back either as an address served by the route below or as base64 in a preview.
 */
import type {OioRecord, OioRecordStatusType, RecordId} from '~/modules/experience/records/OioRecord'
import type {Account, Caller, CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {siteOf} from '../../siteOf'
import {createPortfolios} from '../portfolio/createPortfolios'
import {pfileRecord} from '../portfolio/views'
import {createDocumentPictures} from './createDocumentPictures'
import {createRecords} from './createRecords'
import type {StoredRecord} from './sampleRecords'
import {SECTIONS} from './sections'

/**
 * Used both to build the addresses in recordView and as the path of the route, which cuts it off
 * again to get the name. The slashes at both ends are needed for that.
 */
const PICTURES = '/record-documents/'

const CAPTIONS: Record<OioRecordStatusType, {caption: string; captionTitle: string}> = {
  confirmed: {caption: 'Опубликовано', captionTitle: 'Запись видна в анкете'},
  postProgress: {caption: 'Опубликовано, проверяем', captionTitle: 'Запись видна в анкете, идёт проверка'},
  inProgress: {caption: 'На проверке', captionTitle: 'Запись на проверке'},
  rejected: {caption: 'Не прошло проверку', captionTitle: 'Запись не прошла проверку'},
}

/**
 * Brings a stored record into the form the app edits. Without a picture `uri` stays undefined
 * rather than becoming an address that leads nowhere, and an unset `isShown` is sent as false.
 */
function recordView(record: StoredRecord, caller: Caller): OioRecord {
  const {id, status, notice, documentType, picture} = record
  // The picture of a "pfile" has an address without a protocol.
  const site = documentType === 'pfile' ? `//${caller.headers.host}` : siteOf(caller)
  return {
    id,
    status: {type: status, ...CAPTIONS[status]},
    notice,
    elements: {
      inputValue: record.text,
      yearsValue: record.years,
      photoValue: {documentType, uri: picture && site + PICTURES + picture, toggle: !!record.isShown},
    },
  }
}

export const domain: CreateDomain = world => {
  const portfolios = world.use(createPortfolios)
  const pictures = createDocumentPictures()
  const records = world.use(createRecords)

  // Looks only among the account's own records, so the id of somebody else's is refused like an
  // unknown one. Ids are stored as numbers but may arrive as strings, hence the conversion.
  function find(account: Account, id: RecordId) {
    const record = records.of(account.id).find(each => each.id === Number(id))
    if (!record) throw new Refusal({detail: 'Запись не найдена'})
    return record
  }

  return {
    mobile: {
      getOiOScreen: (_data, caller) => ({
        title: 'Образование и опыт',
        sections: SECTIONS.map(section => ({
          ...section,
          records: records
            .of(caller.account.id)
            .filter(({sectionType}) => sectionType === section.sectionType)
            .map(record => recordView(record, caller)),
        })),
        pfileDocs: portfolios.of(caller.account.id).documents.map(file => pfileRecord(file, caller)),
      }),

      // Everything that can be refused here is checked before the photo is awaited. The record may
      // be deleted during that wait; the store then finds nothing to replace and leaves it
      // deleted.
      async saveOiORecord({record: {id, sectionType, elements}, ppdoc}, {account}) {
        const former = id ? find(account, id) : undefined
        // For an existing record its stored section wins over the one sent, so editing cannot move
        // it to another section.
        const section = SECTIONS.find(each => each.sectionType === (former?.sectionType ?? sectionType))
        if (!section) throw new Refusal({detail: 'Такого раздела нет'})
        const {inputValue, yearsValue, photoValue} = elements
        // Deleting the photo forgets the former picture and document type together; otherwise both
        // are carried over when no new photo comes.
        const kept = photoValue.deleted ? undefined : former
        // A new photo wins, even if the old one is marked as deleted in the same request.
        const picture = ppdoc ? await pictures.add(ppdoc) : kept?.picture
        // Each save puts the record back to 'inProgress', also one that was confirmed. The notice
        // of a rejected record is not passed on and so disappears. Without a former id the store
        // hands out a new one.
        const savedId = records.save(account.id, {
          id: former?.id,
          sectionType: section.sectionType,
          status: 'inProgress',
          text: inputValue,
          // A single year is told as a range of that one year.
          years:
            section.elements.years.type === 'single' ? {...yearsValue, end: yearsValue.start} : yearsValue,
          documentType: ppdoc ? 'ppdoc' : (kept?.documentType ?? 'nodocs'),
          picture,
          isShown: photoValue.toggle,
        })
        return {id: savedId}
      },

      deleteOiORecord({poioId}, {account}) {
        // Also when it is gone: the answer to its deletion may have been lost.
        records.remove(account.id, Number(poioId))
        return {}
      },

      // Unlike deletion, this refuses an unknown record, and also one whose document cannot be
      // found.
      async getPoioPpdocPreview({poioId}, {account}) {
        const picture = await pictures.read(find(account, poioId).picture ?? '')
        if (!picture) throw new Refusal({detail: 'У записи нет документа'})
        return {base64: `data:${picture.type};base64,${picture.bytes.toString('base64')}`}
      },
    },

    routes: [
      {
        method: 'GET',
        path: `${PICTURES}*`,
        // The name is whatever follows the prefix, and a picture that cannot be found is answered
        // with 404.
        async answer({path}) {
          const picture = await pictures.read(path.slice(PICTURES.length))
          return picture ? {headers: {'Content-Type': picture.type}, body: picture.bytes} : {status: 404}
        },
      },
    ],
  }
}
