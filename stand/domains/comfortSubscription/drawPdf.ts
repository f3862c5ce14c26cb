/*
 * Builds a one-page A4 PDF by hand. The text is laid out as SVG, rendered to pixels, reduced to
 * grey and compressed, and the result is placed as one image that fills the page. `write` then
 * numbers the objects and adds the table of their byte offsets that PDF readers need.
 */
import {join} from 'node:path'
import {deflateSync} from 'node:zlib'
import toHtml from 'lodash/escape'

const A4 = {width: 595, height: 842}
const FONTS = ['Regular', 'SemiBold'].map(style =>
  join(__dirname, `../../../platform/fonts/files/Inter-${style}.ttf`),
)

/** One page in base64. It is drawn as a picture, because the fonts that every reader has know no Cyrillic letters. */
export async function drawPdf(title: string, heading: string, lines: string[]) {
  const {renderAsync} = await import('@resvg/resvg-js')
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${A4.width} ${A4.height}" font-family="Inter">
    <rect width="100%" height="100%" fill="#fff"/>
    <text x="56" y="100" font-size="24" font-weight="600">${toHtml(heading)}</text>
    ${lines.map((line, index) => `<text x="56" y="${150 + 26 * index}" font-size="13">${toHtml(line)}</text>`).join('')}</svg>`
  // Rendered at twice the page width, 1190 pixels for 595 points, so the letters stay sharper when
  // enlarged.
  const image = await renderAsync(svg, {
    fitTo: {mode: 'width', value: 2 * A4.width},
    font: {loadSystemFonts: false, fontFiles: FONTS, defaultFontFamily: 'Inter'},
  })
  // Pixels come as four bytes, RGBA. The drawing is black on white, so red alone gives the grey
  // level, one byte per pixel as DeviceGray expects.
  const greys = deflateSync(image.pixels.filter((_, index) => index % 4 === 0))
  const size = `/Width ${image.width}/Height ${image.height}`
  // An image fills a unit square in PDF, and this matrix stretches it to the page.
  const drawing = `${A4.width} 0 0 ${A4.height} 0 0 cm /Page Do`
  // References such as `3 0 R` name objects by their place in this list, counted from 1, so
  // reordering breaks them.
  return write([
    `<</Title(${title})>>`,
    '<</Type/Catalog/Pages 3 0 R>>',
    '<</Type/Pages/Kids[4 0 R]/Count 1>>',
    `<</Type/Page/Parent 3 0 R/MediaBox[0 0 ${A4.width} ${A4.height}]/Contents 5 0 R/Resources<</XObject<</Page 6 0 R>>>>>>`,
    stream('', Buffer.from(drawing)),
    stream(
      `/Type/XObject/Subtype/Image${size}/ColorSpace/DeviceGray/BitsPerComponent 8/Filter/FlateDecode`,
      greys,
    ),
  ])
}

const stream = (kind: string, data: Buffer) =>
  Buffer.concat([
    Buffer.from(`<<${kind}/Length ${data.length}>>\nstream\n`),
    data,
    Buffer.from('\nendstream'),
  ])

/** The first object tells of the document, the second is its root. */
function write(objects: (string | Buffer)[]) {
  let body = Buffer.from('%PDF-1.4\n')
  const offsets = objects.map((object, index) => {
    // The offset is taken before the object is appended, in bytes and not in characters.
    const start = body.length
    body = Buffer.concat([
      body,
      Buffer.from(`${index + 1} 0 obj\n`),
      Buffer.from(object),
      Buffer.from('\nendobj\n'),
    ])
    return `${String(start).padStart(10, '0')} 00000 n \n`
  })
  // Six objects make a size of 7, because the table also has the free entry 0.
  const size = objects.length + 1
  const end = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}trailer\n<</Size ${size}/Info 1 0 R/Root 2 0 R>>\nstartxref\n${body.length}\n%%EOF\n`
  return Buffer.concat([body, Buffer.from(end)]).toString('base64')
}
