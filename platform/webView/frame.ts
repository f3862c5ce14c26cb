/** The page that a frame shows, unless it comes from another origin. */
export function readPage(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentDocument ?? undefined
  } catch {
    return undefined
  }
}

export function openPage(frame: HTMLIFrameElement, {uri, body}: {uri: string; body?: string}) {
  // The page around the frame takes foreign pages only without their cookies.
  frame.toggleAttribute('credentialless', new URL(uri, location.href).origin !== location.origin)
  if (body === undefined) frame.src = uri
  else postForm(frame.name, uri, body)
}

function postForm(target: string, action: string, body: string) {
  const form = Object.assign(document.createElement('form'), {target, action, method: 'post', hidden: true})
  for (const [name, value] of new URLSearchParams(body)) {
    form.append(Object.assign(document.createElement('input'), {name, value}))
  }
  document.body.append(form)
  form.submit()
  form.remove()
}
