package com.quorvelle.device

import android.app.Activity
import android.nfc.NfcAdapter
import android.nfc.Tag
import android.nfc.tech.IsoDep
import expo.modules.kotlin.Promise

/** Waits for one tag that speaks ISO-DEP, as cards and passports do, while the app is in front. */
class NfcReader {
  private var waiting: Promise? = null

  @Synchronized
  fun read(activity: Activity?, promise: Promise) {
    stop(activity)
    val adapter = activity?.let { NfcAdapter.getDefaultAdapter(it) }
    if (activity == null || adapter == null || !adapter.isEnabled) {
      promise.reject("ERR_NFC_OFF", "NFC is switched off, or there is none", null)
      return
    }
    waiting = promise
    val kinds = NfcAdapter.FLAG_READER_NFC_A or NfcAdapter.FLAG_READER_NFC_B
    adapter.enableReaderMode(activity, { tag -> found(tag) }, kinds or NfcAdapter.FLAG_READER_SKIP_NDEF_CHECK, null)
  }

  @Synchronized
  fun stop(activity: Activity?) {
    waiting?.reject("ERR_NFC_STOPPED", "Nobody waits for a tag any more", null)
    waiting = null
    activity?.let { NfcAdapter.getDefaultAdapter(it)?.disableReaderMode(it) }
  }

  /** The reader tells of every tag, and of the same one again; a promise takes one answer. */
  @Synchronized
  private fun found(tag: Tag) {
    if (IsoDep::class.java.name !in tag.techList) return
    waiting?.resolve(
      mapOf("id" to tag.id.joinToString("") { "%02x".format(it) }, "technologies" to tag.techList.toList()),
    )
    waiting = null
  }
}
