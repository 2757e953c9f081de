/*
 * Puts one error policy over two text stores, the secure one and async storage. The exported
 * functions choose a store and hand it to read, write or remove, which catch what it throws; JSON
 * and booleans are turned to and from text on top of these. Secure calls also take options that
 * select a namespace, worked out anew at each call unless the caller passes them.
 */
import { demoState } from '@/core/config'
import { StorageLogger } from '@/core/logging'
import { asyncStorage } from '@/platform/asyncStorage'
import { secureStorage, type SecureStorageOptions } from '@/platform/secureStorage'

/**
 * Callers never see a storage error: it is reported with the name of its key, never with the value, and the
 * value counts as absent. What cannot be read is deleted, or it would fail again at every start.
 */

interface TextStore {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  deleteItem(key: string): Promise<void>
}

const report = (error: unknown, hint: string) => StorageLogger.trackError(error, { hint })

export const reportFailedWrite = (error: unknown, key: string) =>
  report(error, `Failed to set "${key}" key to storage`)

/**
 * Turning logErrors off silences only the failed read: a deletion that fails after it is still
 * reported.
 */
async function read(store: TextStore, key: string, logErrors: boolean): Promise<string | null> {
  try {
    return await store.getItem(key)
  } catch (error) {
    if (logErrors) report(error, `Failed to get "${key}" key from storage`)
    await remove(store, key)
    return null
  }
}

/**
 * Resolves also when the store refused, so awaiting it doesn't prove that the text was saved.
 */
async function write(store: TextStore, key: string, text: string): Promise<void> {
  try {
    await store.setItem(key, text)
  } catch (error) {
    reportFailedWrite(error, key)
  }
}

async function remove(store: TextStore, key: string): Promise<void> {
  try {
    await store.deleteItem(key)
  } catch (error) {
    report(error, `Failed to delete "${key}" key from storage`)
  }
}

function parse<Value>(key: string, text: string | null): Value | null {
  // Empty text counts as absent and goes unreported; JSON.parse would throw on it.
  if (!text) return null
  try {
    return JSON.parse(text)
  } catch {
    // The engine's own message quotes the text, and that may be a session.
    report(new SyntaxError('The stored text is not JSON'), `Failed to get stringified json with key "${key}"`)
    return null
  }
}

async function writeJSON(store: TextStore, key: string, value: unknown): Promise<void> {
  let text: string
  try {
    text = JSON.stringify(value)
  } catch (error) {
    report(error, `Failed to stringify json with key "${key}"`)
    // Nothing is written, so the value stored before stays.
    return
  }
  await write(store, key, text)
}

/** Demo mode keeps its own tokens, cookies and ids, and leaves the person's own untouched. */
export const defaultOptions = (): SecureStorageOptions => (demoState.enabled ? { service: 'demo' } : {})

/**
 * Binds the options once, so the deletion after a failed read goes to the same namespace as the
 * read.
 */
const secure = (options: SecureStorageOptions): TextStore => ({
  getItem: key => secureStorage.getItem(key, options),
  setItem: (key, text) => secureStorage.setItem(key, text, options),
  deleteItem: key => secureStorage.deleteItem(key, options),
})

export const getFromSecureStore = (key: string, logErrors = true, options = defaultOptions()) =>
  read(secure(options), key, logErrors)

export const setItemWithSecureStore = (key: string, text: string, options = defaultOptions()) =>
  write(secure(options), key, text)

export const deleteItemFromStore = (key: string, options = defaultOptions()) => remove(secure(options), key)

/**
 * Only the exact text "true" gives true; an absent key, a failed read and "false" all give false.
 */
export const getBooleanFromSecureStore = async (key: string, options = defaultOptions()) =>
  (await getFromSecureStore(key, false, options)) === 'true'

export const setBooleanWithSecureStore = (key: string, value: boolean, options = defaultOptions()) =>
  setItemWithSecureStore(key, String(value), options)

/**
 * A failed read goes unreported here, while text that isn't JSON is reported; both give null.
 */
export const getJSONFromSecureStore = async <Value>(key: string, options = defaultOptions()) =>
  parse<Value>(key, await getFromSecureStore(key, false, options))

export const setJSONWithSecureStore = (key: string, value: unknown, options = defaultOptions()) =>
  writeJSON(secure(options), key, value)

export const getFromAsyncStorage = (key: string, logErrors = true) => read(asyncStorage, key, logErrors)

export const setItemWithAsyncStorage = (key: string, text: string) => write(asyncStorage, key, text)

export const deleteItemFromAsyncStorage = (key: string) => remove(asyncStorage, key)

/**
 * Unlike its secure counterpart, this one reports a failed read, since logErrors keeps its
 * default.
 */
export const getJSONFromAsyncStorage = async <Value>(key: string) =>
  parse<Value>(key, await getFromAsyncStorage(key))

export const setJSONWithAsyncStorage = (key: string, value: unknown) => writeJSON(asyncStorage, key, value)
