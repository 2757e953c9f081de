package com.quorvelle.device

import android.app.AlarmManager
import android.content.ActivityNotFoundException
import android.content.Intent
import android.net.Uri
import android.os.Build
import android.os.Bundle
import android.provider.Settings
import android.webkit.CookieManager
import android.webkit.WebStorage
import androidx.fragment.app.DialogFragment
import androidx.fragment.app.FragmentActivity
import androidx.webkit.WebStorageCompat
import androidx.webkit.WebViewFeature
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What the app needs from Android and no library offers. `src/platform/nativeDevice.ts` is its other half. */
class DeviceModule : Module() {
  private val nfcReader = NfcReader()
  private val pageScanner = PageScanner()

  override fun definition() = ModuleDefinition {
    provideHttpClient() // all modules are defined before the first of them is created and builds its client

    Name("QuorvelleDevice")

    Function("readLaunchArguments") { readLaunchArguments() }

    /** The link that the app was opened with. From the list of recent apps, a closed one starts with its last link again. */
    Function("readLink") {
      val intent = appContext.currentActivity?.intent
      val flags = intent?.flags ?: 0
      if ((flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) == 0) intent?.dataString else null
    }

    Function("forgetLink") {
      appContext.currentActivity?.intent?.data = null
    }

    /** The cookies that a request to the address would carry: "a=1; b=2". Requests and web views share them. */
    Function("readCookies") { address: String ->
      CookieManager.getInstance().getCookie(address) ?: ""
    }

    /** Each text is a cookie as an answer of the address would set it. */
    AsyncFunction("writeCookies") { address: String, cookies: List<String> ->
      CookieManager.getInstance().apply {
        cookies.forEach { setCookie(address, it) }
        flush()
      }
      Unit
    }

    /** What pages have kept and loaded besides goes as well, and the photos taken for them: it is all the last person's. */
    AsyncFunction("clearCookies") { promise: Promise ->
      appContext.reactContext?.getExternalFilesDir(null)?.listFiles()?.forEach { it.deleteRecursively() }
      clearPages {
        CookieManager.getInstance().removeAllCookies {
          CookieManager.getInstance().flush()
          promise.resolve()
        }
      }
    }.runOnQueue(Queues.MAIN) // the cookie manager answers only where there is a looper

    AsyncFunction("openPrivateTab") { address: String -> openPrivateTab(address) }.runOnQueue(Queues.MAIN)

    AsyncFunction("closeAlert") { closeAlert() }.runOnQueue(Queues.MAIN)

    AsyncFunction("readNfcTag") { promise: Promise ->
      nfcReader.read(appContext.currentActivity, promise)
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("stopReadingNfc") { nfcReader.stop(appContext.currentActivity) }.runOnQueue(Queues.MAIN)

    AsyncFunction("scanPages") { isOnePage: Boolean, promise: Promise ->
      pageScanner.scan(appContext.currentActivity, isOnePage, promise)
    }.runOnQueue(Queues.MAIN)

    OnActivityDestroys { pageScanner.giveUp() }

    /** Android tells a first refusal from never having asked by this alone. */
    Function("hasRefusedNotifications") {
      appContext.currentActivity?.shouldShowRequestPermissionRationale("android.permission.POST_NOTIFICATIONS") ?: false
    }

    Function("canScheduleExactAlarms") { canScheduleExactAlarms() }

    AsyncFunction("openExactAlarmSettings") { openExactAlarmSettings() }.runOnQueue(Queues.MAIN)
  }

  /** Until it has ended, it may take new cookies along. Older web views can only delete what pages have written. */
  private fun clearPages(whenDone: () -> Unit) {
    val storage = WebStorage.getInstance()
    if (WebViewFeature.isFeatureSupported(WebViewFeature.DELETE_BROWSING_DATA)) {
      WebStorageCompat.deleteBrowsingData(storage, whenDone)
    } else {
      storage.deleteAllData()
      whenDone()
    }
  }

  /**
   * A page of the web over the app, in a tab that forgets everything when it is closed. A browser that has no such tabs
   * shows it in an ordinary one.
   */
  private fun openPrivateTab(address: String) {
    val tab = Intent(Intent.ACTION_VIEW, Uri.parse(address))
      .putExtra("android.support.customtabs.extra.SESSION", null as Bundle?) // without it, the whole browser would open
      .putExtra("androidx.browser.customtabs.extra.ENABLE_EPHEMERAL_BROWSING", true)
    appContext.currentActivity?.startActivity(tab)
  }

  /** React Native shows one alert at a time, as a fragment of this name. */
  private fun closeAlert() {
    val activity = appContext.currentActivity as? FragmentActivity
    val alert = activity?.supportFragmentManager?.findFragmentByTag("com.facebook.catalyst.react.dialog.DialogModule")
    (alert as? DialogFragment)?.dismissAllowingStateLoss()
  }

  /** Until Android 12 nobody is asked; since Android 14 the answer is "no" unless somebody changes it. */
  private fun canScheduleExactAlarms(): Boolean {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.S) return true
    val alarms = appContext.reactContext?.getSystemService(AlarmManager::class.java)
    return alarms?.canScheduleExactAlarms() ?: true
  }

  private fun openExactAlarmSettings() {
    val activity = appContext.currentActivity
    if (activity == null || Build.VERSION.SDK_INT < Build.VERSION_CODES.S) return
    val thisApp = Uri.parse("package:${activity.packageName}")
    try {
      activity.startActivity(Intent(Settings.ACTION_REQUEST_SCHEDULE_EXACT_ALARM, thisApp))
    } catch (error: ActivityNotFoundException) {
      // Some phones have no such page; there the alarms come when the system likes.
    }
  }

  /** Test runners hand their arguments over in a bundle of their own, the command line as plain extras. */
  private fun readLaunchArguments(): Map<String, String> {
    val extras = appContext.currentActivity?.intent?.extras ?: return emptyMap()
    return texts(extras) + texts(extras.getBundle("launchArgs"))
  }

  @Suppress("DEPRECATION") // the typed readers want to know each value's type beforehand
  private fun texts(bundle: Bundle?): Map<String, String> =
    bundle?.keySet().orEmpty().mapNotNull { key ->
      when (val value = bundle?.get(key)) {
        is String, is Boolean, is Number -> key to value.toString()
        else -> null
      }
    }.toMap()
}
