// No screen reaches this: `apiV2Request` sends the form itself.

const BOUNDARY = '----xxx'

/** Go with the text of `formDataToString`. */
export const HEADERS = {'Content-Type': `multipart/form-data; boundary=${BOUNDARY}`}

/** The multipart body of a call without a file, as text and without backslashes. */
export function formDataToString(form: FormData) {
  const [request] = form.getAll('request')
  const lines = [
    `--${BOUNDARY}`,
    'Content-Disposition: form-data; name="request"',
    '',
    typeof request === 'string' ? request : '',
    `--${BOUNDARY}--`,
  ]
  return lines
    .map(line => `${line}\r\n`)
    .join('')
    .replaceAll('\\', '')
}
