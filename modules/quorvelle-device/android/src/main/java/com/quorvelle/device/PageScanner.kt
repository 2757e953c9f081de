package com.quorvelle.device

import android.app.Activity
import androidx.activity.ComponentActivity
import androidx.activity.result.ActivityResultLauncher
import androidx.activity.result.IntentSenderRequest
import androidx.activity.result.contract.ActivityResultContracts.StartIntentSenderForResult
import com.google.mlkit.vision.documentscanner.GmsDocumentScannerOptions
import com.google.mlkit.vision.documentscanner.GmsDocumentScanning
import com.google.mlkit.vision.documentscanner.GmsDocumentScanningResult
import expo.modules.kotlin.Promise
import java.util.UUID

/** Opens the scanner of Google's services, which cuts papers out of a picture and straightens them. */
class PageScanner {
  /** The scans that are still to be answered. */
  private val open = mutableMapOf<ActivityResultLauncher<IntentSenderRequest>, Promise>()

  /** Resolves with the pages' addresses, none when it was closed; with null where the phone can't scan. */
  fun scan(activity: Activity?, isOnePage: Boolean, promise: Promise) {
    if (activity !is ComponentActivity) {
      promise.resolve(null)
      return
    }
    // What comes too late for its own activity waits under its key in the next one, and isn't for another scan.
    val key = "pageScanner-${UUID.randomUUID()}"
    lateinit var launcher: ActivityResultLauncher<IntentSenderRequest>
    launcher = activity.activityResultRegistry.register(key, StartIntentSenderForResult()) { result ->
      val scan = result.data?.let { GmsDocumentScanningResult.fromActivityResultIntent(it) }
      answer(launcher, scan?.pages.orEmpty().map { it.imageUri.toString() })
    }
    open[launcher] = promise
    val options = GmsDocumentScannerOptions.Builder()
      .setResultFormats(GmsDocumentScannerOptions.RESULT_FORMAT_JPEG)
      .setScannerMode(GmsDocumentScannerOptions.SCANNER_MODE_FULL)
      .apply { if (isOnePage) setPageLimit(1) }
      .build()
    GmsDocumentScanning.getClient(options).getStartScanIntent(activity)
      .addOnSuccessListener { scanner ->
        if (launcher in open) launcher.launch(IntentSenderRequest.Builder(scanner).build())
      }
      .addOnFailureListener { answer(launcher, null) }
  }

  /** Android may build the activity anew while the scanner lies over it, and the old one hears of no result any more. */
  fun giveUp() = open.keys.toList().forEach { answer(it, emptyList<String>()) }

  private fun answer(launcher: ActivityResultLauncher<IntentSenderRequest>, pages: List<String>?) {
    val promise = open.remove(launcher) ?: return
    launcher.unregister()
    promise.resolve(pages)
  }
}
