import { DeviceIdUpdatePubSubData, LumetraPubSub } from '@orlenta/lumetra';
import { amplitude, crashReports } from '@orlenta/platform';
import { container } from 'tsyringe';
import { afterEach, expect, it, vi } from 'vitest';

import { Events } from '#/constants/events';
import { ServicesInitializedPubSubData } from '#/messages';

import { resolveAllServices, resolveService } from '../serviceLocator';
import { logAttributionEvent, logEvent } from './logEvent';
import { analyticsApp, newDevice } from './testing/analyticsApp';

vi.useFakeTimers();
afterEach(() => void vi.restoreAllMocks());

async function start(device = newDevice()) {
  const app = analyticsApp(device);
  await resolveService('IEventLogging').init();
  await resolveService('ISubscriptionLogging').init();
  await startIdSetters();
  await app.sent();
  return app;
}

async function startIdSetters() {
  for (const token of ['IThirdPartyDeviceIdSetter', 'IThirdPartyUserIdSetter'] as const)
    for (const setter of resolveAllServices(token)) await setter.init();
}

it.each([
  [Events.FIRST_OPEN, 'amplitude nop'],
  [Events.SIGN_IN, 'amplitude firebase facebook nop'],
  [Events.ONBOARDING_COMPLETE, 'amplitude firebase facebook nop'],
  [Events.REFLECTION_SAVED, 'amplitude firebase nop braze'],
  [Events.REGISTER, 'amplitude firebase nop'],
])('hands %s to %s', async (name, expected) => {
  await start();
  const called: string[] = [];
  for (const logger of resolveAllServices('IEventLogger')) {
    vi.spyOn(Object.getPrototypeOf(logger), 'logEvent').mockImplementation(() =>
      called.push(logger.identifier),
    );
  }
  logEvent(name);
  expect(called.join(' ')).toBe(expected);
});

it('sends a list as one parameter for each entry, because the back end refuses a batch with a list', async () => {
  const app = await start();
  logEvent(Events.ADDED_SUBHABITS, { names: ['Wash, dry', 'Fold'] });
  const [, toFirebase] = await app.sent();
  expect(toFirebase!.parameters).toEqual({ 'names.0': 'Wash, dry', 'names.1': 'Fold' });
});

it('sends flat parameters: with the configuration ids to Amplitude, hashed to Facebook', async () => {
  const app = await start();
  logEvent(Events.SIGN_IN, { page: 'abc', attempt: 1 });
  const [toAmplitude, toFirebase, toFacebook] = await app.sent();
  expect(toAmplitude!.parameters).toMatchObject({
    page: 'abc',
    'remoteConfigIds.banner_config': 'in-app-default',
    'remoteConfigIds.braze_config': null,
    startupPerformanceMetrics: null,
  });
  expect(toFirebase!.parameters).toEqual({ page: 'abc', attempt: 1 });
  expect(toFacebook!.parameters).toEqual({
    page: 'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad',
    attempt: '6b86b273ff34fce19d6b804eff5a3f5747ada4eaa22f1d49c01e52ddb7875b4b',
  });
});

it('reports an invalid document once after a start, and takes the ids of a second start', async () => {
  const app = await start();
  const remoteConfig = resolveService('IRemoteConfigService');
  await remoteConfig.init();
  const getEntry = remoteConfig.getRemoteConfigEntry.bind(remoteConfig);
  const recordError = vi.spyOn(crashReports, 'recordError');
  const startWith = async (document: object) => {
    vi.spyOn(remoteConfig, 'getRemoteConfigEntry').mockImplementation((key) =>
      key === 'banner_config' ? { ...getEntry(key), value: JSON.stringify(document) } : getEntry(key),
    );
    LumetraPubSub.publishSync(new ServicesInitializedPubSubData());
    logEvent(Events.FIRST_OPEN);
    logEvent(Events.FIRST_OPEN);
    return (await app.sent()).map(({ parameters }) => parameters?.['remoteConfigIds.banner_config']);
  };

  const valid = {
    ...resolveService('IRemoteConfigJsonGetter').get('banner_config'),
    bannerConfigId: 'spring',
  };
  expect(await startWith({})).toEqual(['in-app-default', 'in-app-default']);
  expect(await startWith(valid)).toEqual(['spring', 'spring']);
  expect(recordError.mock.calls.filter(([error]) => String(error).includes('banner_config'))).toHaveLength(1);
});

it('counts a screen once while it stays', async () => {
  const app = await start();
  for (const route of ['TODAY', 'TODAY', 'CALENDAR']) resolveService('IScreenLogger').logScreenView(route);
  expect((await app.sent()).map(({ parameters }) => parameters?.screen_name)).toEqual(['TODAY', 'CALENDAR']);
});

it('sends nothing while switched off, not even before the next start has read the switch', async () => {
  const device = newDevice();
  let app = await start(device);
  const onEventSent = vi.fn();
  const logEverything = async () => {
    void resolveService('IAttributionService').init();
    logEvent(Events.SIGN_IN);
    logAttributionEvent(Events.REGISTER);
    resolveService('IScreenLogger').logScreenView('TODAY');
    await resolveService('IUserPropertiesSetterExecutor').execute();
    return app.sent();
  };
  resolveService('IEventLogging').setEnabled(false);
  expect(await logEverything()).toEqual([]);

  app = analyticsApp(device);
  container.registerInstance('IAnalyticEventListener', { onEventSent });
  const restarting = resolveService('IEventLogging').init();
  expect(await logEverything()).toEqual([]);
  await restarting;
  expect(resolveService('IEventLogging').getEnabled()).toBe(false);
  expect(onEventSent).not.toHaveBeenCalled();

  resolveService('IEventLogging').setEnabled(true);
  logEvent(Events.SIGN_IN);
  // Facebook's logger keeps the value that it received at the start.
  expect((await app.sent()).map(({ channel }) => channel)).toEqual(['amplitude', 'firebase']);
  expect(onEventSent).toHaveBeenCalledOnce();
});

it('gives every channel the user, keeps it when the device id comes, and forgets it at sign-out', async () => {
  const app = await start();
  await startIdSetters();
  void resolveService('IAttributionService').init();
  const setUserId = vi.spyOn(amplitude, 'setUserId');
  const setAttribute = vi.spyOn(crashReports, 'setAttribute');
  const register = () => {
    logEvent(Events.REGISTER);
    logAttributionEvent(Events.REGISTER);
    return app.sent();
  };

  app.signIn('ann');
  for (const deviceId of ['first', 'second'])
    LumetraPubSub.publishSync(new DeviceIdUpdatePubSubData({ deviceId }));
  expect(setUserId).toHaveBeenCalledOnce();
  expect(await register()).toMatchObject([
    { channel: 'amplitude', userId: 'ann' },
    { channel: 'firebase', userId: 'ann', parameters: { userId: 'ann', deviceId: 'first' } },
    { channel: 'appsflyer', userId: 'ann' },
  ]);

  app.signOut();
  const afterwards = await register();
  expect(afterwards).toHaveLength(3);
  expect(JSON.stringify(afterwards)).not.toContain('"ann"');
  expect(setAttribute).toHaveBeenLastCalledWith('userId', null);
});

it.each([
  [undefined, {}],
  [
    { onboardingCompleted: true, weightType: 1, age: 30 },
    { weightType: 'Imperial', heightType: '', age: '30', weight: '', height: '' },
  ],
])('describes the user with the profile %j, also when one vendor fails', async (profile, expected) => {
  const device = newDevice();
  device.storage.set('AppDate', { firstOpenDateIso: '2026-03-01T08:00:00.000Z' });
  const app = await start(device);
  vi.spyOn(amplitude, 'setUserProperties').mockRejectedValue(new Error('not ready'));
  const recordError = vi.spyOn(crashReports, 'recordError');

  await resolveService('IUserPropertiesSetterExecutor').execute(profile);
  expect((await app.sent()).map(({ parameters }) => parameters)).toEqual([
    {
      ...expected,
      attributionStatus: 'Organic',
      country: expect.any(String),
      storeCountry: '',
      firstOpenDate: '2026-03-01T08:00:00.000Z',
      batteryOptimization: 'disabled',
    },
  ]);
  expect(recordError.mock.calls.map(([, tag]) => tag)).toEqual([
    'AmplitudeUserPropertiesSetter.setUserProperties',
  ]);
});
