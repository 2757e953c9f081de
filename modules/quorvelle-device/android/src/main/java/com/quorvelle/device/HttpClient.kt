package com.quorvelle.device

import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.Dispatcher
import okhttp3.Interceptor
import okhttp3.RequestBody
import okio.BufferedSink

/** Every client that React Native and Expo build from now on is of this kind, `fetch` first of all. */
fun provideHttpClient() = OkHttpClientProvider.setOkHttpClientFactory {
  OkHttpClientProvider.createClientBuilder() // with a context, it would keep answers on the disk
    .pingInterval(60, TimeUnit.SECONDS) // finds out that a line has gone silent; more often, slow uploads would break
    .dispatcher(Dispatcher().apply { maxRequestsPerHost = 20 }) // a few uploads must not hold up everything else
    .addInterceptor(SendingOnce)
    .addInterceptor(BegunAnswers)
    .build()
}

/**
 * After a line has broken, OkHttp sends a request again without a word, although the platform may have made the change.
 * What has a body is sent once: the app hears of the loss, and finds out whether it arrived.
 */
private object SendingOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain) =
    chain.request().run {
      chain.proceed(if (body == null) this else newBuilder().method(method, OneShot(body!!)).build())
    }
}

private class OneShot(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}

/**
 * Expo's `fetch` hands over an answer that has broken off as if it were whole. The app knows half of one by its beginning,
 * but would take nothing at all for "there is none". So JSON is handed over with its first letter: where the line breaks
 * before, the request fails. An answer that is rightly empty just ends.
 */
private object BegunAnswers : Interceptor {
  override fun intercept(chain: Interceptor.Chain) =
    chain.proceed(chain.request()).also {
      if (it.header("Content-Type").orEmpty().contains("json", ignoreCase = true)) it.peekBody(1)
    }
}
