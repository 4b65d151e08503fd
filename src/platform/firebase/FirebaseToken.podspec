Pod::Spec.new do |spec|
  spec.name = 'FirebaseToken'
  spec.version = '1.0.0'
  spec.summary = "Firebase's name for this iPhone"
  spec.homepage = 'https://firebase.google.com'
  spec.license = 'UNLICENSED'
  spec.author = 'Yavro'
  spec.platforms = { ios: '16.4' }
  spec.swift_version = '5.9'
  spec.source = { git: '' }
  spec.source_files = '*.swift'
  spec.static_framework = true
  spec.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  spec.dependency 'ExpoModulesCore'
  # Expo builds what stands here as modules, which Swift needs. Firebase's own Swift code uses the utilities.
  spec.dependency 'FirebaseCore', '~> 12.0'
  spec.dependency 'FirebaseMessaging', '~> 12.0'
  spec.dependency 'GoogleUtilities'
end
