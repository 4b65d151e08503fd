import ExpoModulesCore
import FirebaseCore
import FirebaseMessaging

public class FirebaseTokenModule: Module {
  public func definition() -> ModuleDefinition {
    Name("FirebaseToken")

    // Takes Apple's own token in hexadecimal digits, as expo-notifications gives it.
    AsyncFunction("tokenFor") { (appleToken: String, promise: Promise) in
      if FirebaseApp.app() == nil {
        FirebaseApp.configure()
      }
      let digits = Array(appleToken)
      let bytes = stride(from: 0, to: digits.count - 1, by: 2).compactMap { at in
        UInt8(String(digits[at...at + 1]), radix: 16)
      }
      Messaging.messaging().apnsToken = Data(bytes)
      Messaging.messaging().token { token, error in
        if let token {
          promise.resolve(token)
        } else {
          promise.reject("ERR_FIREBASE_TOKEN", error?.localizedDescription ?? "No token")
        }
      }
    }
    .runOnQueue(.main)
  }
}
