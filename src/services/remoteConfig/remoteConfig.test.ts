import type { ICrashlyticsService } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it, vi } from 'vitest';

import type { RemoteConfigDocuments } from '#/config/AppConfigIndex';
import { FirebaseRemoteLocalizationSource } from '#/services/localization/RemoteLocalizationSource';
import { resolveService } from '#/services/serviceLocator';
import { registerStorageServices } from '#/services/storage/register';
import { registerValidators } from '#/services/validator/register';
import { fakeLocalStorage } from '#/testing/fakeLocalStorage';

import { registerRemoteConfigServices } from './register';

const crashlytics = { recordError: vi.fn(), log: vi.fn() } satisfies ICrashlyticsService;
const server = vi.fn<() => Promise<Response>>();

const answer = (values: Record<string, unknown>) => () =>
  Promise.resolve(
    Response.json(
      Object.fromEntries(
        Object.entries(values).map(([key, value]) => [
          key,
          typeof value === 'string' ? value : JSON.stringify(value),
        ]),
      ),
    ),
  );

const remoteConfig = () => resolveService('IRemoteConfigService');
const storage = () => resolveService('IDeviceStorage');
const getDocument = (key: keyof RemoteConfigDocuments) => resolveService('IRemoteConfigJsonGetter').get(key);

function restart() {
  container.reset();
  container.registerInstance<ICrashlyticsService>('ICrashlyticsService', crashlytics);
  registerStorageServices();
  registerRemoteConfigServices();
  registerValidators();
  container.registerSingleton('ILocalizationSource', FirebaseRemoteLocalizationSource);
  vi.clearAllMocks();
}

beforeEach(() => {
  vi.stubGlobal('localStorage', fakeLocalStorage());
  vi.stubGlobal('fetch', server);
  server.mockImplementation(answer({}));
  restart();
});

describe('FirebaseRemoteConfig', () => {
  it('returns defaults after a failed fetch, and fetches again at the next call', async () => {
    expect(() => remoteConfig().getRemoteConfigEntry('min_app_version')).toThrow(
      '[RemoteConfigService.getRemoteConfigEntry:min_app_version] Firebase Remote Config is not initialized!',
    );
    server.mockRejectedValueOnce(new TypeError('no network'));
    await remoteConfig().init();
    expect(remoteConfig().getRemoteConfigEntry('min_app_version')).toEqual({
      value: '0.0.0',
      source: 'default',
    });
    expect(crashlytics.recordError.mock.calls).toEqual([
      [new TypeError('no network'), 'FirebaseRemoteConfig.init'],
    ]);

    server.mockImplementation(answer({ min_app_version: '2.0.0' }));
    await remoteConfig().init();
    await remoteConfig().init();
    expect(remoteConfig().getRemoteConfigEntry('min_app_version')).toEqual({
      value: '2.0.0',
      source: 'remote',
    });
    expect(server).toHaveBeenCalledTimes(2);
  });

  it('prefers a fetched empty text to the default', async () => {
    server.mockImplementation(answer({ min_app_version: '' }));
    await remoteConfig().init();
    expect(remoteConfig().getRemoteConfigEntry('min_app_version')).toEqual({ value: '', source: 'remote' });
  });

  it('shows a change at the next start, unless a minimum interval keeps the old values', async () => {
    server.mockImplementation(answer({ min_app_version: '1.0.0' }));
    await remoteConfig().init();
    server.mockImplementation(answer({ min_app_version: '2.0.0' }));

    restart();
    storage().setItem('Firebase', { minFetchInterval: 120_000 });
    await remoteConfig().init();
    expect(remoteConfig().getRemoteConfigEntry('min_app_version').value).toBe('1.0.0');

    restart();
    storage().removeItem('Firebase');
    await remoteConfig().init();
    expect(remoteConfig().getRemoteConfigEntry('min_app_version').value).toBe('2.0.0');
  });

  it('treats a response that is not an object as a failure', async () => {
    server.mockResolvedValue(Response.json(['min_app_version']));
    await remoteConfig().init();
    expect(remoteConfig().getRemoteConfigEntry('min_app_version').source).toBe('default');
    expect(crashlytics.recordError).toHaveBeenCalledOnce();
  });
});

describe('RemoteConfigJsonGetter', () => {
  it('returns the remote document, as a new object each time', async () => {
    const remote = { insightsConfigId: 'b', isCloseButtonVisible: false, availableLanguages: ['de'] };
    server.mockImplementation(answer({ insights_config: remote }));
    await remoteConfig().init();
    Object.assign(getDocument('insights_config'), { availableLanguages: [] });
    expect(getDocument('insights_config')).toEqual(remote);
    expect(crashlytics.recordError).not.toHaveBeenCalled();
  });

  it('returns the default for a rejected document and records that once', async () => {
    server.mockImplementation(answer({ habit_streaks_config: { enabled: 'true' } }));
    await remoteConfig().init();
    expect(getDocument('habit_streaks_config')).toEqual({
      habitStreaksConfigId: 'in-app-default',
      enabled: true,
    });
    expect(crashlytics.recordError.mock.calls).toEqual([
      [new Error('Validation Error for key: habit_streaks_config'), 'RemoteConfigJsonGetter.get'],
    ]);
    expect(crashlytics.log.mock.calls).toEqual([
      [
        'Validation Result for habit_streaks_config',
        {
          hasError: true,
          errors: [
            'habitStreaksConfigId is undefined or not a string at least 1 character',
            'enabled is invalid or empty',
          ],
        },
      ],
    ]);
  });

  it.each([
    ['before the fetch has ended', false, {}],
    ['for a text that is not JSON', true, { braze_config: '{"enabled":' }],
    ['for an empty text', true, { braze_config: '' }],
  ])('returns the default %s', async (_when, isStarted, values) => {
    server.mockImplementation(answer(values));
    if (isStarted) await remoteConfig().init();
    expect(getDocument('braze_config')).toEqual({ enabled: true });
    expect(crashlytics.recordError).toHaveBeenCalledExactlyOnceWith(
      expect.any(Error),
      'RemoteConfigJsonGetter.get',
    );
  });

  it('lets the developer menu overrule the walkthrough document', async () => {
    server.mockImplementation(answer({ walkthrough_config: { walkthroughConfigId: 'b', enabled: true } }));
    await remoteConfig().init();
    storage().setItem('WalkthroughConfig', { enabled: false });
    expect(getDocument('walkthrough_config')).toEqual({
      walkthroughConfigId: 'default-disabled',
      enabled: false,
    });
    storage().removeItem('WalkthroughConfig');
    expect(getDocument('walkthrough_config')).toEqual({ walkthroughConfigId: 'b', enabled: true });
  });
});

describe('FirebaseRemoteLocalizationSource', () => {
  it('reads the texts once they are fetched, also by the retry of an offline start, and then keeps them', async () => {
    const source = resolveService('ILocalizationSource');
    expect(source.getLocalizedValue('greeting', 'en')).toBeUndefined();
    server.mockRejectedValueOnce(new TypeError('no network'));
    await remoteConfig().init();
    expect(source.getLocalizedValue('greeting', 'en')).toBeUndefined();
    crashlytics.recordError.mockClear();

    server.mockImplementation(answer({ localizations_config: { en: { greeting: 'Hello again' } } }));
    await remoteConfig().init();
    expect(source.getLocalizedValue('greeting', 'en')).toBe('Hello again');
    expect(source.getLocalizedValue('greeting', 'de')).toBeUndefined();
    expect(source.getLocalizedValue('constructor', 'en')).toBeUndefined();
    expect(crashlytics.recordError).not.toHaveBeenCalled();
  });

  it('can be asked by the validator of another document', async () => {
    const rateUs = {
      rateUsConfigId: 'b',
      isEnabled: true,
      triggerAction: [],
      rateUsModalCtaButtonKey: 'rate',
    };
    server.mockImplementation(
      answer({ rate_us_config: rateUs, localizations_config: { de: { rate: 'Bewerten' } } }),
    );
    await remoteConfig().init();
    expect(getDocument('rate_us_config')).toEqual(rateUs);
  });
});
