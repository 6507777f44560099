package app.orlenta.advertisingid

import com.google.android.gms.ads.identifier.AdvertisingIdClient
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

class AdvertisingIdModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("AdvertisingId")

    AsyncFunction("getId") Coroutine { ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      // Play services can take seconds to answer, and all modules share the default queue.
      withContext(Dispatchers.IO) { AdvertisingIdClient.getAdvertisingIdInfo(context).id }
    }
  }
}
