import ExpoModulesCore
import StoreKit

public class StoreCountryModule: Module {
  public func definition() -> ModuleDefinition {
    Name("RNCountryCode")

    AsyncFunction("getCountryCode") { () async -> String? in
      return await Storefront.current?.countryCode
    }
  }
}
