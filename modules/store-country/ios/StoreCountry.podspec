Pod::Spec.new do |s|
  s.name           = 'StoreCountry'
  s.version        = '1.0.0'
  s.summary        = 'Reads the country of the App Store account'
  s.author         = 'Orlenta'
  s.homepage       = 'https://orlenta.example'
  s.platforms      = { :ios => '16.4' }
  s.source         = { git: '' }
  s.static_framework = true
  s.source_files   = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  s.dependency 'ExpoModulesCore'
end
