const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const LOCAL_NETWORK_TEXT = {
  ar: 'يتصل Orlenta بخادمه في شبكتك المحلية.',
  de: 'Orlenta verbindet sich mit seinem Server in deinem lokalen Netzwerk.',
  en: 'Orlenta connects to its server in your local network.',
  es: 'Orlenta se conecta a su servidor en tu red local.',
  fr: 'Orlenta se connecte à son serveur sur votre réseau local.',
  he: 'Orlenta מתחברת לשרת שלה ברשת המקומית שלך.',
  id: 'Orlenta terhubung ke servernya di jaringan lokalmu.',
  it: 'Orlenta si collega al suo server nella tua rete locale.',
  ja: 'Orlentaはローカルネットワーク上のサーバーに接続します。',
  pt: 'O Orlenta se conecta ao servidor dele na sua rede local.',
  ru: 'Orlenta подключается к своему серверу в вашей локальной сети.',
  tr: 'Orlenta, yerel ağındaki sunucusuna bağlanır.',
};

const withCleartextTraffic = (config, isAllowed) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:usesCleartextTraffic'] = String(isAllowed);
    return mod;
  });

function parseServerUrl(text) {
  if (/^https?:\/\//.test(text) && URL.canParse(text)) return new URL(text);
  throw new Error(`EXPO_PUBLIC_SERVER_URL must be an address that begins with https:// or http://`);
}

/**
 * The address of the back end, and plain http only where that address needs it.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env, isTestBuild }) => {
  const server = env.EXPO_PUBLIC_SERVER_URL ? parseServerUrl(env.EXPO_PUBLIC_SERVER_URL) : undefined;
  const isHttp = server?.protocol === 'http:';
  // A development build loads its code over http from the developer's machine. Android's debug variant allows that.
  const usesLocalNetwork = isHttp || isTestBuild || !server;
  return {
    extra: { serverUrl: server?.href.replace(/\/+$/, '') ?? '', developmentPort: env.PORT || '4300' },
    plugins: [[withCleartextTraffic, isHttp]],
    ios: {
      infoPlist: {
        NSAppTransportSecurity: {
          NSAllowsArbitraryLoads: false,
          NSAllowsLocalNetworking: usesLocalNetwork,
          ...(isHttp && {
            NSExceptionDomains: { [server.hostname]: { NSExceptionAllowsInsecureHTTPLoads: true } },
          }),
        },
      },
    },
    permissionTexts: usesLocalNetwork ? { NSLocalNetworkUsageDescription: LOCAL_NETWORK_TEXT } : {},
  };
};
