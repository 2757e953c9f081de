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

/** Opens the scanner of Google's services, which cuts papers out of a picture and straightens them. */
class PageScanner {
  /** Resolves with the pages' addresses, none when it was closed; with null where the phone can't scan. */
  fun scan(activity: Activity?, promise: Promise) {
    if (activity !is ComponentActivity) {
      promise.resolve(null)
      return
    }
    lateinit var launcher: ActivityResultLauncher<IntentSenderRequest>
    launcher = activity.activityResultRegistry.register("pageScanner", StartIntentSenderForResult()) { result ->
      launcher.unregister()
      val scan = result.data?.let { GmsDocumentScanningResult.fromActivityResultIntent(it) }
      promise.resolve(scan?.pages.orEmpty().map { it.imageUri.toString() })
    }
    val options = GmsDocumentScannerOptions.Builder()
      .setResultFormats(GmsDocumentScannerOptions.RESULT_FORMAT_JPEG)
      .setScannerMode(GmsDocumentScannerOptions.SCANNER_MODE_FULL)
      .build()
    GmsDocumentScanning.getClient(options).getStartScanIntent(activity)
      .addOnSuccessListener { scanner -> launcher.launch(IntentSenderRequest.Builder(scanner).build()) }
      .addOnFailureListener {
        launcher.unregister()
        promise.resolve(null)
      }
  }
}
