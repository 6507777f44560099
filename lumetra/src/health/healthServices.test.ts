/*
 * Runs the Apple, Google Fit and Health Connect services through the same scenarios against one
 * in-memory store, with the system alert mocked. Each test starts with a new store, installed
 * modules and a user who accepts the consent alert; a scenario then changes the store, the answer
 * or the modules before it acts. Outcomes that differ between the platforms stand in records keyed
 * by service, and two tests at the end cover behaviour of the Android services alone.
 */
import {
  appleHealthModule,
  createInMemoryHealthStore,
  googleFitModule,
  healthConnectModule,
} from '@orlenta/platform';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it, vi } from 'vitest';

import { showSystemAlert } from '../alert/systemAlert';
import { HealthKitConnectedPubSubData, LumetraPubSub } from '../bus';
import { LumetraMeasurementUnitSystem } from '../enumerations';
import { bindFakes } from '../services/testing/fakes';
import { AppleHealthService } from './AppleHealthService';
import { GoogleFitService } from './GoogleFitService';
import { GoogleHealthConnectService } from './GoogleHealthConnectService';
import type { IHealthKitService } from './IHealthKitService';

// Vitest hoists this call above the imports, so the alert code already receives the mock when it
// loads.
vi.mock('../alert/systemAlert', () => ({ showSystemAlert: vi.fn() }));

const { Metric, Imperial } = LumetraMeasurementUnitSystem;

/**
 * Factories and not instances: a service keeps its connection state and its loaded module, so
 * tests need new ones, and building one requires the bindings made in `beforeEach`.
 */
const SERVICES = {
  apple: () => new AppleHealthService({ permissions: { read: ['Weight'], write: ['Weight'] } }),
  fit: () => new GoogleFitService({ scopes: ['body'] }),
  connect: () => new GoogleHealthConnectService(),
} satisfies Record<string, () => IHealthKitService>;

type Kind = keyof typeof SERVICES;
const KINDS = Object.keys(SERVICES) as Kind[];

const WEEK = { startDate: new Date('2024-05-01T00:00Z'), endDate: new Date('2024-05-08T00:00Z') };
/**
 * Takes a single-digit day, since the zero before it is fixed: `on(5, 61.44)` is noon UTC on 5
 * May.
 */
const on = (day: number, value: number) => ({ time: `2024-05-0${day}T12:00:00.000Z`, value });
/**
 * Rejects with a plain object that has a `code`, not with an Error. The Apple service passes that
 * code on, while the Google services answer with their own.
 */
const fail = () => Promise.reject({ code: 'E_STORE', message: 'The store is locked' });

let store: ReturnType<typeof createInMemoryHealthStore>;
let fakes: ReturnType<typeof bindFakes>;

/**
 * Answers the alert by pressing a button as soon as it is shown. The button is found by its
 * localization key, such as `googleFitConnect_popUp_ok_text`, so the fake localization has to keep
 * the key in the text.
 */
const answerConsent = (answer: 'ok' | 'reject') =>
  vi
    .mocked(showSystemAlert)
    .mockImplementation(({ buttons }) =>
      buttons.find(({ text }) => text?.includes(`_${answer}_`))!.onPress!(),
    );

const uninstall = () =>
  [appleHealthModule, googleFitModule, healthConnectModule].forEach((module) => module.supply(undefined));

/**
 * The loaders read `store` when they are called, so they hand out the store of the current test.
 */
function install() {
  appleHealthModule.supply(async () => store.appleHealth);
  googleFitModule.supply(async () => store.googleFit);
  healthConnectModule.supply(async () => store.healthConnect);
}

async function connected(kind: Kind) {
  const service = SERVICES[kind]();
  await service.connect();
  return service;
}

/**
 * The order and the number of calls matter: one test looks at the first answer, the weight, and
 * another expects exactly five failures.
 */
const callEverything = (service: IHealthKitService) =>
  Promise.all([
    service.getMostRecentWeight(),
    service.getMostRecentHeight(),
    service.saveWeight(70),
    service.getWeightSamples(WEEK),
    service.getDailyStepCountSamples(WEEK),
  ]);

// The bindings must be in place before a test builds a service, because services resolve their
// dependencies during construction. The consent answer is set anew because a test may have changed
// it to a refusal.
beforeEach(() => {
  vi.restoreAllMocks();
  vi.clearAllMocks();
  fakes = bindFakes('http://unused.invalid');
  container.registerInstance('IClientConfigGetter', {
    get: () => ({ googleHealthConnectPermissions: [{ accessType: 'read', recordType: 'Weight' }] }),
  });
  store = createInMemoryHealthStore();
  install();
  answerConsent('ok');
});

describe.each(KINDS)('%s', (kind) => {
  // Breaks the request of all three modules at once, so the same table row works for whichever
  // service is under test.
  function breakPermissionRequest() {
    store.appleHealth.initHealthKit =
      store.googleFit.authorize =
      store.healthConnect.requestPermission =
        fail;
  }

  // The status that each service returns, and whether it shows the consent alert.
  it.each<[string, (service: IHealthKitService) => unknown, string | Record<Kind, string>]>([
    ['no module', uninstall, 'NOT_AVAILABLE'],
    ['no store', () => (store.data.isAvailable = false), 'NOT_AVAILABLE'],
    ['a connection', (service) => service.connect(), 'ALREADY_CONNECTED'],
    ['a refused consent', () => answerConsent('reject'), 'alert, PERMISSION_DIALOG_REJECTED'],
    ['a failing permission request', breakPermissionRequest, 'alert, ERROR_DETECTED'],
    ['permissions granted now', () => {}, 'alert, CONNECTED'],
    [
      'permissions denied now',
      () => (store.data.answer = 'denied'),
      { apple: 'alert, PERMISSIONS_DENIED', fit: 'alert, ERROR_DETECTED', connect: 'alert, ERROR_DETECTED' },
    ],
    [
      'permissions denied earlier',
      () => (store.data.permissions = 'denied'),
      { apple: 'PERMISSIONS_DENIED', fit: 'alert, CONNECTED', connect: 'alert, CONNECTED' },
    ],
    [
      'permissions granted earlier',
      () => (store.data.permissions = 'granted'),
      { apple: 'alert, CONNECTED', fit: 'alert, CONNECTED', connect: 'ALREADY_AUTHORIZED' },
    ],
  ])('connects with %s', async (_, arrange, outcomes) => {
    const service = SERVICES[kind]();
    // Some rows act on the service itself, such as the one that connects it beforehand. The alert
    // mock is cleared and the spy set up after this step, so that only the second `connect` is
    // measured.
    await arrange(service);
    vi.mocked(showSystemAlert).mockClear();
    const publish = vi.spyOn(LumetraPubSub, 'publish');

    const status = await service.connect();

    // Turns each shown alert into a word in front of the status: one alert and a success read
    // 'alert, CONNECTED', and no alert leaves the bare status.
    const alerts = vi.mocked(showSystemAlert).mock.calls.map(() => 'alert');
    expect([...alerts, status].join(', ')).toBe(typeof outcomes === 'string' ? outcomes : outcomes[kind]);
    const isNewConnection = ['CONNECTED', 'ALREADY_AUTHORIZED'].includes(status);
    expect(service.getIsConnected()).toBe(isNewConnection || status === 'ALREADY_CONNECTED');
    // The event belongs to a new connection; a repeated `connect` must not publish it again.
    expect(publish.mock.calls).toEqual(isNewConnection ? [[new HealthKitConnectedPubSubData()]] : []);
  });

  it('is connected after a restart only if it was before', async () => {
    // A new instance stands for a restart: fields are lost, while the device storage and the
    // health store of the test live on.
    async function restart() {
      const service = SERVICES[kind]();
      await service.init();
      return service.getIsConnected();
    }
    expect(await restart()).toBe(false);
    await connected(kind);
    expect(await restart()).toBe(true);
  });

  it('returns failures without its module, and finds a module that arrives later', async () => {
    uninstall();
    const service = SERVICES[kind]();
    await service.init();
    const answers = await callEverything(service);
    expect(answers.filter(({ success }) => success)).toEqual([]);
    expect(answers[0]).toMatchObject({ data: null, errorCode: 'NOT_INSTALLED' });

    install();
    // Works on the same instance because `getModule` keeps a module only after a successful load.
    expect(await service.connect()).toBe('CONNECTED');
  });

  it('turns every error of the module into a failure record', async () => {
    // Connecting comes first, as the operations would otherwise stop at the connection check and
    // never reach the broken functions.
    const service = await connected(kind);
    for (const module of [store.appleHealth, store.googleFit, store.healthConnect]) {
      for (const [name, member] of Object.entries(module)) {
        // Plain properties are left alone, so Google Fit's `isAuthorized` still lets its
        // operations through to the failing calls.
        if (typeof member === 'function') Object.assign(module, { [name]: fail });
      }
    }
    const errorCode = {
      apple: 'E_STORE',
      fit: 'GOOGLE.HEALTHKIT.UNEXPECTED_ERROR',
      connect: 'GOOGLE.HEALTHCONNECT.UNEXPECTED_ERROR',
    }[kind];
    expect(await callEverything(service)).toMatchObject(Array(5).fill({ success: false, errorCode }));
    // The tag is compared letter by letter, so a change to the value of
    // `LumetraErrorNames.HealthKitServiceSaveWeight` has to be made here too.
    expect(fakes.reports.errors.map(({ tag }) => tag)).toContain('HealhthKitService.saveWeight');
  });

  // The store holds kilograms whatever the unit system: 154 pounds are about 69.853 kg. Without a
  // unit system the service behaves as with metric.
  it.each([
    ['metric', Metric, 69.9, 69.9],
    ['imperial', Imperial, 154, 69.853],
    ['no unit system', undefined, 69.9, 69.9],
  ])('saves and reads back a weight with %s', async (_, unitSystem, value, kilograms) => {
    const service = await connected(kind);
    if (unitSystem !== undefined) service.setMeasurementUnitSystem(unitSystem);
    const date = new Date('2024-05-03T08:00Z');

    await service.saveWeight(value, date);

    expect(store.data.kilograms).toEqual([{ time: date.toISOString(), value: expect.closeTo(kilograms) }]);
    // The most recent weight is compared exactly because it is rounded to one decimal; the sample
    // list is not, so it gets a tolerance.
    expect((await service.getMostRecentWeight()).data).toEqual({ value, lastUpdate: date });
    expect((await service.getWeightSamples(WEEK)).data).toMatchObject([{ value: expect.closeTo(value) }]);
  });

  it('keeps the unit of a save when the unit system changes while it runs', async () => {
    const service = await connected(kind);
    const saving = service.saveWeight(70);
    // Runs while the save is still pending. If the unit were read late, 70 would be stored as
    // pounds, about 31.75 kg.
    service.setMeasurementUnitSystem(Imperial);
    await saving;
    expect(store.data.kilograms).toMatchObject([{ value: expect.closeTo(70) }]);
  });

  it('takes the newest sample by its date, wherever it stands in the list', async () => {
    // The newest entry stands in the middle, so taking the first or the last one would fail. Its
    // 61.44 kg is rounded to 61.4, and its 1.75 m becomes 175 cm.
    store.data.kilograms = [on(2, 60), on(5, 61.44), on(3, 62)];
    store.data.meters = [on(2, 1.6), on(5, 1.75), on(3, 1.7)];
    const service = await connected(kind);
    expect((await service.getMostRecentWeight()).data?.value).toBe(61.4);
    expect((await service.getMostRecentHeight()).data?.value).toBe(175);
  });
});

it.each(['fit', 'connect'] as const)('%s keeps the last days of steps within a limit', async (kind) => {
  store.data.steps = [on(2, 200), on(3, 0), on(4, 400)];
  const { data } = await (await connected(kind)).getDailyStepCountSamples({ ...WEEK, limit: 2 });
  // The limit drops the oldest day, the one with 200 steps. A day with 0 steps is a real value and
  // uses up a place.
  expect(data?.map(({ value }) => value)).toEqual([0, 400]);
});

it('tells when Google Fit has withdrawn its authorisation', async () => {
  const service = await connected('fit');
  // Both values are needed: the first withdraws the permission, and the second makes the service's
  // new attempt to authorize fail as well. The empty list below shows that the check comes before
  // the write.
  store.data.permissions = store.data.answer = 'denied';
  expect(await service.saveWeight(70)).toMatchObject({ errorCode: 'GOOGLE.HEALTHKIT.AUTHORIZATION_FAILED' });
  expect(store.data.kilograms).toEqual([]);
});
