import type {CreateDomain, PlainAnswer, PlainRequest} from '../../contract'
import {documentGallery} from './documentGallery'
import {emojiGallery} from './emojiGallery'
import {flagGallery} from './flagGallery'
import {iconArt} from './icons/iconArt'
import {iconGallery} from './icons/iconGallery'
import {offerGallery} from './offerGallery'
import {paint} from './paint'
import {avatarGallery} from './people/avatarGallery'
import {photoGallery} from './photoGallery'
import type {Gallery} from './sketch'

const GALLERIES: Record<string, Gallery> = {
  '/uikit/icons/': iconGallery,
  '/uikit/flags/': flagGallery,
  '/photos/': photoGallery,
  '/pfile-documents/': documentGallery,
  '/platform-chat/emoji/': emojiGallery,
  '/avatars/': avatarGallery,
  '/offers/': offerGallery,
  '/kedesk/': file =>
    file === 'order_offer_how_it_works.jpg' ? offerGallery('banner/fileShieldSolid.png') : null,
}

/** The social networks' icons are the ones that the app draws from vectors. */
const NETWORKS: Record<string, string> = {vk: 'vkBg', ok: 'odnoklassnikiBg'}

const found = (type: string, body: unknown): PlainAnswer => ({
  headers: {'Content-Type': type, 'Cache-Control': 'public, max-age=31536000, immutable'},
  body,
})
const missing: PlainAnswer = {status: 404, body: 'No such picture'}

/** A photo is asked for as ".jpg", yet it is a PNG and says so. */
async function answerPicture(folder: string, gallery: Gallery, path: string) {
  const picture = await paint(path, () => gallery(path.slice(folder.length)))
  return picture ? found('image/png', picture) : missing
}

function answerNetwork({path}: Pick<PlainRequest, 'path'>) {
  const icon = NETWORKS[path.replace(/^\/networks\/|\.svg$/g, '')]
  if (!icon) return missing
  // A browser draws the vectors into one page, where the names of their masks must differ.
  return found('image/svg+xml', iconArt(icon, 24).replace(/id="|url\(#/g, `$&${icon}-`))
}

export const domain: CreateDomain = () => ({
  routes: [
    ...Object.entries(GALLERIES).map(([folder, gallery]) => ({
      method: 'GET' as const,
      path: `${folder}*`,
      answer: ({path}: PlainRequest) => answerPicture(folder, gallery, path),
    })),
    {method: 'GET', path: '/networks/*', answer: answerNetwork},
  ],
})
