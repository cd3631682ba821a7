const { withMainApplication } = require('expo/config-plugins');
const putBefore = require('./putBefore');

const client = `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder(this)
        .pingInterval(15, java.util.concurrent.TimeUnit.SECONDS)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body ?: return@addInterceptor chain.proceed(request)
          val once = object : okhttp3.RequestBody() {
            override fun contentType() = body.contentType()
            override fun contentLength() = body.contentLength()
            override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
            override fun isOneShot() = true
          }
          chain.proceed(request.newBuilder().method(request.method, once).build())
        }
        .build()
    }
`;

/**
 * Changes two habits of Android's HTTP client:
 *
 * - If the connection breaks before the answer, the client sends the request again by itself: a payment would be made
 *   twice. `isOneShot` tells it that the body can be sent only once, so it does not.
 * - All requests share one HTTP/2 connection. If it dies without a word, as in a lift or between two Wi-Fis, the client
 *   would go on using it for minutes, and every request would fail although the phone is online again. `pingInterval`
 *   lets it notice that and connect anew. A large upload can hold up a ping, but ends sooner than this.
 */
module.exports = config =>
  withMainApplication(config, mod => putBefore('    loadReactNative(this)\n', client, mod));
