import type { AppleHealthModule } from './appleHealth';
import type { GoogleFitModule } from './googleFit';
import type { HealthConnectModule, HealthConnectPermission, HealthConnectRecords } from './healthConnect';

interface Entry {
  time: string;
  value: number;
}

/** What the store holds. A sample or a test changes it directly. */
interface HealthData {
  isAvailable: boolean;
  permissions: 'notAsked' | 'granted' | 'denied';
  /** How the user answers the system's permission dialog. */
  answer: 'granted' | 'denied';
  /** Lists are returned in the order given here. */
  kilograms: Entry[];
  meters: Entry[];
  steps: Entry[];
}

const KILOGRAMS_PER_POUND = 0.45359237;
const UNIT_SIZES = {
  kg: 1,
  kilograms: 1,
  gram: 0.001,
  pound: KILOGRAMS_PER_POUND,
  pounds: KILOGRAMS_PER_POUND,
  meter: 1,
  inch: 0.0254,
};
type Unit = keyof typeof UNIT_SIZES;

const APPLE_STATUS_CODES = { notAsked: 0, denied: 1, granted: 2 };
const WEIGHT_PERMISSION: HealthConnectPermission = { accessType: 'read', recordType: 'Weight' };

const between = (entries: Entry[], start: string, end: string) =>
  entries.filter(({ time }) => time >= start && time <= end);

const newestFirst = (entries: Entry[]) => [...entries].sort((a, b) => b.time.localeCompare(a.time));

const toSamples = (entries: Entry[], unit?: Unit) =>
  entries.map(({ time, value }) => ({
    startDate: time,
    endDate: time,
    value: unit ? value / UNIT_SIZES[unit] : value,
  }));

async function latest(entries: Entry[], unit: Unit) {
  const [sample] = toSamples(newestFirst(entries), unit);
  return sample ?? Promise.reject({ code: 'NO_DATA', message: 'No data available' });
}

/** A health store for samples and tests, with the three native modules on top of the same data. */
export function createInMemoryHealthStore(initial: Partial<HealthData> = {}) {
  const data: HealthData = {
    isAvailable: true,
    permissions: 'notAsked',
    answer: 'granted',
    kilograms: [],
    meters: [],
    steps: [],
    ...initial,
  };
  const askUser = () => (data.permissions = data.answer) === 'granted';
  const addWeight = (value: number, unit: Unit, time: string) =>
    void data.kilograms.push({ time, value: value * UNIT_SIZES[unit] });

  const appleHealth: AppleHealthModule = {
    isAvailable: async () => data.isAvailable,
    getAuthStatus: async ({ read, write }) => ({
      read: read.map(() => APPLE_STATUS_CODES[data.permissions]),
      write: write.map(() => APPLE_STATUS_CODES[data.permissions]),
    }),
    initHealthKit: async () => void askUser(),
    getDateOfBirth: async () => ({ age: 30 }),
    getBiologicalSex: async () => 'unknown',
    getLatestWeight: ({ unit }) => latest(data.kilograms, unit),
    saveWeight: async ({ value, unit, startDate }) => addWeight(value, unit, startDate),
    getLatestHeight: ({ unit }) => latest(data.meters, unit),
    getDailyStepCountSamples: async ({ startDate, endDate, limit }) =>
      toSamples(between(data.steps, startDate, endDate)).slice(0, limit),
    getWeightSamples: async ({ startDate, endDate, limit, unit }) =>
      toSamples(between(data.kilograms, startDate, endDate), unit).slice(0, limit),
  };

  const googleFit: GoogleFitModule = {
    get isAuthorized() {
      return data.permissions === 'granted';
    },
    isAvailable: async () => data.isAvailable,
    authorize: async () => (askUser() ? { success: true } : { success: false, message: 'Cancelled' }),
    getWeightSamples: async ({ startDate, endDate, unit }) =>
      toSamples(between(data.kilograms, startDate, endDate), unit),
    getHeightSamples: async ({ startDate, endDate }) => toSamples(between(data.meters, startDate, endDate)),
    saveWeight: async ({ value, unit, date }) => addWeight(value, unit, date),
    getDailyStepCountSamples: async ({ startDate, endDate }) => [
      {
        source: 'com.google.android.gms:estimated_steps',
        steps: between(data.steps, startDate, endDate).map(({ time, value }) => ({ date: time, value })),
      },
    ],
  };

  const healthConnect: HealthConnectModule = {
    getSdkStatus: async () => (data.isAvailable ? 'SDK_AVAILABLE' : 'SDK_UNAVAILABLE'),
    initialize: async () => true,
    getGrantedPermissions: async () => (data.permissions === 'granted' ? [WEIGHT_PERMISSION] : []),
    requestPermission: async (permissions) => (askUser() ? [...permissions] : []),
    async readRecords(recordType, { startTime, endTime, ascendingOrder, pageSize }) {
      const entries = between(recordType === 'Weight' ? data.kilograms : data.meters, startTime, endTime);
      return (ascendingOrder === false ? newestFirst(entries) : entries)
        .slice(0, pageSize)
        .map(({ time, value }) =>
          recordType === 'Weight'
            ? { time, weight: { inKilograms: value, inPounds: value / KILOGRAMS_PER_POUND } }
            : { time, height: { inMeters: value } },
        ) as HealthConnectRecords[typeof recordType][];
    },
    insertRecords: async (records) =>
      records.forEach(({ weight, time }) => addWeight(weight.value, weight.unit, time)),
    aggregateGroupByDuration: async ({ startTime, endTime }) =>
      between(data.steps, startTime, endTime).map(({ time, value }) => ({
        startTime: time,
        endTime: time,
        total: value,
      })),
  };

  return { data, appleHealth, googleFit, healthConnect };
}
