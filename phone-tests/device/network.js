/** The system's requests and sockets. `post` hands them to the network, whose answers come back by `receive`. */
module.exports = ({os, post}, {emit}) => {
  const blobs = new Map()
  let lastId = 0

  function send(request) {
    const {id, headers, data} = request
    const hasType = headers.some(([name]) => name.toLowerCase() === 'content-type')
    if (os === 'android' && data.string !== undefined && !hasType)
      emit('didCompleteNetworkResponse', [id, 'Payload is set but no content-type header specified', false])
    else post('request', request)
  }

  const asBlob = ({id, body}) => {
    blobs.set(`answer${id}`, body)
    return {blobId: `answer${id}`, offset: 0, size: body.length, type: 'application/json'}
  }

  const receivers = {
    response(answer) {
      const {id, status, headers, url, body, responseType} = answer
      emit('didReceiveNetworkResponse', [id, status, headers, url])
      emit('didReceiveNetworkData', [id, responseType === 'blob' ? asBlob(answer) : body])
      emit('didCompleteNetworkResponse', [id, null])
    },
    failure: ({id, message}) => emit('didCompleteNetworkResponse', [id, message, false]),
    socketEvent: ({name, ...event}) => emit(name, event),
  }

  const modules = {
    Networking: {
      sendRequest:
        os === 'android'
          ? (method, url, id, headers, data, responseType) =>
              send({id, method, url, headers, data, responseType})
          : ({headers, ...query}, tellId) => {
              lastId += 1
              tellId(lastId)
              send({...query, id: lastId, headers: Object.entries(headers)})
            },
      abortRequest() {},
      clearCookies: done => done(true),
      addListener() {},
      removeListeners() {},
    },
    WebSocketModule: {
      connect: (url, protocols, options, id) =>
        post('socketOpen', {id, url, protocols: protocols ?? [], headers: options?.headers ?? {}}),
      send: (text, id) => post('socketSend', {id, text}),
      close: (_code, _reason, id) => post('socketClose', {id}),
      sendBinary() {},
      ping() {},
      addListener() {},
      removeListeners() {},
    },
    BlobModule: {
      getConstants: () => ({BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'any'}),
      addNetworkingHandler() {},
      addWebSocketHandler() {},
      removeWebSocketHandler() {},
      sendOverSocket() {},
      createFromParts() {},
      release() {},
    },
    FileReaderModule: {
      readAsText: async ({blobId}) => blobs.get(blobId) ?? '',
      readAsDataURL: async () => '',
    },
  }

  return {modules, receive: (kind, message) => receivers[kind](JSON.parse(message))}
}
