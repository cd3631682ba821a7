const { withMainApplication } = require('expo/config-plugins');
const putBefore = require('./putBefore');

const client = `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder(this)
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
 * If the connection breaks before the answer, Android's HTTP client sends the request again by itself: a payment would
 * be made twice. `isOneShot` tells it that the body can be sent only once, so it does not.
 */
module.exports = config =>
  withMainApplication(config, mod => putBefore('    loadReactNative(this)\n', client, mod));
