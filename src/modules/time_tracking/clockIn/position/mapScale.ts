import { PixelRatio } from 'react-native'

/** Metres in one degree of latitude. */
export const LATITUDE_DEGREE_METERS = 111_320

/** Metres of ground that one pixel covers on the equator when the whole earth fits into 256 pixels. */
export const LONGITUDE_DEGREE_METERS = 156_540

const TILE_SIZE = 256

export const toRadians = (degrees: number) => (degrees * Math.PI) / 180

export const metersToPixels = (meters: number, latitude: number, zoom: number) =>
  PixelRatio.roundToNearestPixel(
    meters / ((LONGITUDE_DEGREE_METERS * Math.cos(toRadians(latitude))) / 2 ** zoom),
  )

export const zoomLevel = (widthInPixels: number, longitudeSpan: number) =>
  Math.log2(360 * (widthInPixels / TILE_SIZE / longitudeSpan)) + 1
