import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {noop} from '@vandro/utils'
import type {Walk} from '../createWalk'

const CANCELLED = {canceled: true, assets: null}
const FROM_GALLERY = 'Загрузить из галереи'
const PHOTO = {uri: 'file:///cache/work.jpg', width: 300, height: 400, mimeType: 'image/jpeg'}

/** Photos, documents and links of pages: what opens over the app, and gives it back. */
export async function go({
  system,
  phone,
  device,
  fault,
  byText,
  byId,
  goTo,
  isDone,
  see,
  signIn,
  tap,
  until,
}: Walk) {
  const {files} = phone.module('documentPath: name')
  const {fileViewer} = phone.module('There is no app associated')
  const {followLink} = phone.module('addressesOfIntent)(url)')
  const {visits, links} = device

  await signIn()

  goTo(NAVIGATION.PortfolioGallery)
  async function choosePhoto() {
    await tap(byId('PortfolioGalleryAdd'))
    await tap(byText(FROM_GALLERY))
    await until('the gallery', () => visits.at('the gallery'))
  }
  const noMenu = () => until('the end of the menu', () => !byText(FROM_GALLERY).find())

  phone.at('no photo')
  await choosePhoto()
  visits.comeBack(device.adopt(CANCELLED))
  await noMenu()

  phone.at('a push while a photo is chosen')
  await choosePhoto()
  goTo(NAVIGATION.AppInfo)
  await see(byText('О приложении'))
  visits.comeBack(device.adopt(CANCELLED))
  await noMenu()
  goTo(NAVIGATION.PortfolioGallery)

  phone.at('a photo')
  await choosePhoto()
  let fetchPhoto = (_result: unknown) => {}
  visits.comeBack(new Promise(resolve => (fetchPhoto = resolve)))
  await see(byText('Загрузка изображения'))
  fetchPhoto(device.adopt({canceled: false, assets: [PHOTO]}))
  await noMenu()
  await see(byText('Загрузить фото'))
  const {sendGalleryPhoto} = phone.module('sendGalleryPhoto(')
  const uriFile = {uri: PHOTO.uri, name: 'work.jpg', type: PHOTO.mimeType}
  // This phone's network leaves files out, so the marketplace refuses it.
  device.soon(() => void sendGalleryPhoto(device.adopt({uriFile})).catch(noop))
  await isDone('uploadPfile')

  phone.at('documents')
  const path = files.documentPath('Полис №5.pdf')
  device.soon(async () => {
    await files.download('https://zelko.example/Смета дома.pdf', path)
    await fileViewer.open(path)
  })
  if (system === 'android') {
    await until('a viewer', () => visits.at('a viewer'))
    if (visits.at('a viewer')?.type !== 'application/pdf')
      fault('a document is offered to apps of every kind')
  } else await until('the share sheet', () => visits.at('the share sheet'))
  visits.comeBack()

  phone.at('links of pages')
  device.soon(() => followLink('intent://pay?sum=5#Intent;scheme=bank-app;package=ru.bank;end'))
  await until('the bank', () => links.opened.includes('bank-app://pay?sum=5'))
}
