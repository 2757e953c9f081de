import { deflateSync, inflateSync, strFromU8, strToU8 } from 'fflate'

/** The device's store takes texts only, so the compressed bytes are written in Base64. */
export const deflate = (text: string) => btoa(strFromU8(deflateSync(strToU8(text)), true))

export const inflate = (text: string) => strFromU8(inflateSync(strToU8(atob(text), true)))
