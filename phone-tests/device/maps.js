/** Of a map and of a marker: `views.js` gives every view this size. */
const SIZE = {width: 412, height: 300}
const SHAPE = SIZE.height / SIZE.width
const FRAME_MS = 16
const DEGREE = Math.PI / 180

/** Of a latitude on the flat map, in degrees of longitude. */
const heightOf = lat => Math.asinh(Math.tan(lat * DEGREE)) / DEGREE
const latitudeAt = height => Math.atan(Math.sinh(height * DEGREE)) / DEGREE

function edgesOf({lat, lon, span}) {
  const [middle, half] = [heightOf(lat), (span * SHAPE) / 2]
  return {
    northEast: {latitude: latitudeAt(middle + half), longitude: lon + span / 2},
    southWest: {latitude: latitudeAt(middle - half), longitude: lon - span / 2},
  }
}

/** The nearest camera that has the whole region in sight. */
function cameraOn({latitude, longitude, latitudeDelta, longitudeDelta}) {
  const height = heightOf(latitude + latitudeDelta / 2) - heightOf(latitude - latitudeDelta / 2)
  return {lat: latitude, lon: longitude, span: Math.max(longitudeDelta, height / SHAPE)}
}

const zoomOf = ({span}) => Math.log2((360 * SIZE.width) / (256 * span))

const textOf = ({name, props, children}) =>
  name === 'RCTRawText' ? props.text : children.map(textOf).join('')

/** Changes by which the toolkit brings one order of views to another. A view that moves is among both. */
function changesBetween(before, after) {
  const removed = []
  const inserted = []
  let [old, next] = [0, 0]
  while (old < before.length || next < after.length) {
    const tag = before[old]
    if (old < before.length && !after.includes(tag, next)) {
      removed.unshift([tag, old])
      old += 1
      continue
    }
    if (tag === after[next]) old += 1
    else inserted.push([after[next], next])
    next += 1
  }
  return {removed, inserted}
}

/**
 * Android's map draws pictures of the markers' views. Up to version 1.27 of its library a marker that was put among
 * others took the place of one, and a covered map didn't hear of removals.
 */
function createPictures(keepsOrder) {
  const drawn = new Map()
  const markers = new Map()
  let features = []
  let saved
  let order = []
  let lastId = 0

  const pictureOf = ({view}) => (view ? textOf(view) : 'a red pin')
  function draw(marker) {
    lastId += 1
    marker.id = lastId
    drawn.set(lastId, {text: pictureOf(marker), zIndex: marker.zIndex, foot: marker.view?.props.anchor})
  }
  function erase(marker) {
    drawn.delete(marker.id)
    marker.id = undefined
  }
  function put(marker, index) {
    if (!saved || !keepsOrder) draw(marker)
    const list = saved ?? features
    if (keepsOrder) list.splice(index, 0, marker)
    else list[index] = marker
  }

  return {
    drawn: () => [...drawn.values()],
    follow(views) {
      const after = views.map(({tag}) => tag)
      const {removed, inserted} = changesBetween(order, after)
      order = after
      const known = (keepsOrder && saved) || features
      for (const [tag, index] of removed) if (known[index]?.tag === tag) erase(...known.splice(index, 1))
      for (const view of views) {
        const {tag, props} = view
        if (!markers.has(tag)) markers.set(tag, {tag, zIndex: props.zIndex})
        markers.get(tag).view = view
      }
      for (const [tag, index] of inserted) put(markers.get(tag), index)
      for (const [tag, marker] of markers) {
        if (after.includes(tag)) continue
        markers.delete(tag)
        marker.view = undefined
        if (marker.id) erase(marker)
      }
    },
    redraw(tag) {
      const marker = markers.get(tag)
      if (drawn.has(marker?.id)) drawn.get(marker.id).text = pictureOf(marker)
    },
    cover() {
      saved = [...features]
      features = []
    },
    uncover() {
      drawn.clear()
      const all = saved
      saved = undefined
      for (const [index, marker] of all.entries()) if (marker) put(marker, index)
    },
  }
}

module.exports = ({os, mapKeepsOrder, fault}, {soon, start, stop}) => {
  const maps = new Map()
  const isAndroid = os === 'android'

  function createMap({props}, tell) {
    const pictures = createPictures(mapKeepsOrder)
    let markers = []
    let isReady = false
    let moving
    let fling
    let camera = {lat: 61, lon: 97, span: 60}

    function regionOf() {
      const {northEast, southWest} = edgesOf(camera)
      const latitudeDelta = northEast.latitude - southWest.latitude
      const latitude = isAndroid ? (northEast.latitude + southWest.latitude) / 2 : camera.lat
      return {latitude, longitude: camera.lon, latitudeDelta, longitudeDelta: camera.span}
    }
    const report = (event, isGesture) => tell(event, {region: regionOf(), isGesture: isAndroid && isGesture})

    function arriveAt(next, isGesture) {
      camera = next
      report('topRegionChange', isGesture)
      report('topRegionChangeComplete', isGesture)
    }

    /** The app's command reaches the map with the next frame. An iPhone tells only of its end, and of none in place. */
    function moveTo(next, durationMs = 0) {
      moving = start(() => {
        stop(fling)
        stop(moving)
        const isSame = JSON.stringify(next) === JSON.stringify(camera)
        if (isSame && !isAndroid) return
        moving = start(() => {
          if (isAndroid || !durationMs) return arriveAt(next, false)
          camera = next
          report('topRegionChangeComplete', false)
        }, durationMs)
      }, FRAME_MS)
    }

    function becomeReady() {
      isReady = true
      tell('topMapReady', {})
      if (!props.initialRegion) return
      // Android's map has no size yet, and guesses the zoom.
      arriveAt(isAndroid ? {...cameraOn(props.initialRegion), span: 0.5} : show(props.initialRegion), false)
    }

    /** An iPhone keeps what is 0. */
    function show(region) {
      if (isAndroid) return cameraOn(region)
      const {latitudeDelta, longitudeDelta} = regionOf()
      return cameraOn({
        ...region,
        latitudeDelta: region.latitudeDelta || latitudeDelta,
        longitudeDelta: region.longitudeDelta || longitudeDelta,
      })
    }

    soon(becomeReady)
    return {
      follow({children}) {
        markers = [...children].sort((a, b) => (a.props.zIndex ?? 0) - (b.props.zIndex ?? 0))
        if (isAndroid) pictures.follow(markers)
      },
      command(name, [text, durationMs]) {
        if (name === 'animateToRegion' && isReady) moveTo(show(JSON.parse(text)), durationMs)
      },
      redraw: pictures.redraw,
      edges() {
        if (!isReady) fault('a map that is not there yet was asked for its edges, which ends the app')
        return edgesOf(camera)
      },
      /** An iPhone has no word for the zoom. */
      camera: () => ({
        center: {latitude: camera.lat, longitude: camera.lon},
        ...(isAndroid && {zoom: zoomOf(camera)}),
      }),
      look: () => ({
        ...camera,
        zoom: zoomOf(camera),
        theme: props.userInterfaceStyle,
        pins: isAndroid
          ? pictures.drawn()
          : markers.map(view => ({
              text: textOf(view),
              zIndex: view.props.zIndex,
              foot: {
                x: 0.5 - (view.props.centerOffset?.x ?? 0) / SIZE.width,
                y: 0.5 - (view.props.centerOffset?.y ?? 0) / SIZE.height,
              },
            })),
      }),
      /** The finger lets the map glide on, for longer than it touches it. */
      drag(to) {
        tell('topTouchStart', {touches: [], changedTouches: []})
        const [from, steps] = [camera, 20]
        const target = {...camera, ...to}
        const glide = step => {
          const part = key => from[key] + ((target[key] - from[key]) * step) / steps
          camera = {lat: part('lat'), lon: part('lon'), span: part('span')}
          report('topRegionChange', true)
          if (step === steps) report('topRegionChangeComplete', true)
          else fling = start(() => glide(step + 1), FRAME_MS)
        }
        glide(1)
      },
      press(text) {
        const marker = markers.find(view => textOf(view) === text)
        if (!marker) throw new Error(`No marker says "${text}"`)
        tell('topTouchStart', {touches: [], changedTouches: []})
        const {latitude, longitude} = marker.props.coordinate
        tell('topPress', {action: 'marker-press', coordinate: {latitude, longitude}}, marker)
        if (isAndroid && props.moveOnMarkerPress !== false)
          moveTo({...camera, lat: latitude, lon: longitude}, 300)
      },
      cover: () => isAndroid && pictures.cover(),
      uncover() {
        if (!isAndroid) return
        pictures.uncover()
        tell('topMapReady', {})
        soon(() => report('topRegionChangeComplete', false))
      },
    }
  }

  const last = () => [...maps.values()].at(-1)

  return {
    modules: {
      RNMapsAirModule: {
        getMapBoundaries: async tag => maps.get(tag).edges(),
        getCamera: async tag => maps.get(tag).camera(),
      },
    },
    /** The maps of what was just drawn. */
    follow(views, dispatch) {
      for (const tag of maps.keys()) if (!views.some(view => view.tag === tag)) maps.delete(tag)
      for (const view of views) {
        if (!maps.has(view.tag))
          maps.set(
            view.tag,
            createMap(view, (event, payload, of = view) =>
              dispatch(of.handle, event, {target: of.tag, ...payload}),
            ),
          )
        maps.get(view.tag).follow(view)
      }
    },
    command({tag, name}, command, args) {
      if (name === 'RNMapsMapView') maps.get(tag)?.command(command, args)
      if (name === 'RNMapsMarker' && command === 'redraw')
        soon(() => [...maps.values()].map(map => map.redraw(tag)))
    },
    hand: {
      look: () => last()?.look(),
      drag: to => last().drag(to),
      press: text => last().press(text),
      cover: () => last().cover(),
      uncover: () => last().uncover(),
    },
  }
}
