/*
 * Drives the registered validators through the resolved IValidator and compares their complete
 * results. Before each test the container is emptied and filled again with the validators and two
 * small localization sources. A typical case takes a default document, replaces some top-level
 * fields and states the messages expected, in order. The colour, address and null cases call the
 * inherited check methods directly on one validator. The last test adds a table-based source to
 * show how the key check changes once translations are loaded.
 */
import type { ILocalizationSource } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it } from 'vitest';

import { RemoteConfigDefaults } from '#/config/AppConfigIndex';
import { LocalLocalizationSource } from '#/localization/LocalLocalizationSource';
import { resolveService } from '#/services/serviceLocator';
import { registerValidators } from '#/services/validator/register';

import { InsightsConfigValidator } from './smallDocumentValidators';

/**
 * Builds a source from a flat table whose keys join language and key, such as 'de.rate'. It is a
 * plain object and no TableLocalizationSource, so isLoading is false for it and keys are really
 * looked up.
 */
const sourceOf = (texts: Record<string, string>): ILocalizationSource => ({
  localizationSourcePriority: 1,
  // An unknown pair gives undefined, which hasTranslation takes as not translated because it looks
  // for a string.
  getLocalizedValue: (key, language) => texts[`${language}.${key}`],
});

beforeEach(() => {
  // Must come first, as it also drops registrations. Without it the sources of earlier tests would
  // pile up under the same token, including the one registered by the last test.
  container.reset();
  registerValidators();
  // Two registrations under one token let the tests show that a key needs to be in just one source
  // and one language. The empty text counts as a translation, because hasTranslation tests the
  // type and not the length.
  container.registerInstance<ILocalizationSource>('ILocalizationSource', sourceOf({ 'de.rate': '' }));
  container.registerInstance<ILocalizationSource>(
    'ILocalizationSource',
    sourceOf({ 'en.rateUsModal_rateUsButton_text': 'Rate' }),
  );
});

/**
 * The default of min_app_version is used as it stands, while the others are JSON text. Parsing on
 * each call gives every case a fresh object, so no case can alter the document of another.
 */
const defaultOf = (id: keyof typeof RemoteConfigDefaults) =>
  id === 'min_app_version' ? RemoteConfigDefaults[id] : JSON.parse(RemoteConfigDefaults[id]);

/** The default document of a key with some fields replaced; undefined takes a field away. */
const validate = (id: keyof typeof RemoteConfigDefaults, changes: unknown) =>
  resolveService('IValidator').validate(
    id,
    typeof changes === 'object' && changes ? { ...defaultOf(id), ...changes } : changes,
  );

/**
 * The addresses have no scheme, and two have no path, since isValidURL requires neither.
 */
const theme = { id: 'a', tinyImage: 'pictures.example/a', image: 'pictures.example', blurImage: 'a.example' };
/**
 * validate merges only the top level, so plus replaces the whole default object. That is why
 * enabled has to be given again here.
 */
const plus = (fields: object) => ({ plus: { enabled: true, ...fields } });
/**
 * Three accepted notations: hex with six digits, hex with four digits and rgba with a fractional
 * alpha.
 */
const colors = { color: '#ffffff', tapColor: '#fff8', textColor: 'rgba(0, 0, 0, 0.5)' };
/**
 * A single valid group in which the given fields win, because they are spread last. Passing
 * children: undefined therefore removes the empty array and triggers the array check.
 */
const group = (fields: object) => ({
  groups: { HabitReminders: { id: 'HabitReminders', enabled: true, children: [], ...fields } },
});

describe('validators of remote documents', () => {
  it('accept the defaults', () => {
    for (const id of Object.keys(RemoteConfigDefaults) as (keyof typeof RemoteConfigDefaults)[]) {
      // The motivation document is tested with one valid theme in place of its default theme list.
      const changes = id === 'motivation_config' ? { themeImageData: [theme] } : {};
      // The id is part of both compared arrays, so a failure in the loop shows which document
      // caused it. The version is passed whole: with {} as changes, validate would spread a string
      // like '1.2.3' into an object of single characters.
      expect([id, validate(id, id === 'min_app_version' ? defaultOf(id) : changes)]).toEqual([
        id,
        { hasError: false },
      ]);
    }
  });

  // All five values are falsy, so validate hands them on unmerged and the base class answers with
  // emptyDocumentError without running findErrors.
  it.each([null, undefined, false, 0, ''])('find %j empty', (config) => {
    expect(validate('banner_config', config)).toEqual({ hasError: true, errors: ['config is empty!'] });
    expect(validate('min_app_version', config)).toEqual({ hasError: true, errors: ['config is empty!'] });
    // This document has its own text for the empty case in place of the base class's message.
    expect(validate('app_icon_config', config)).toEqual({
      hasError: true,
      errors: ['AppIconConfig is empty!'],
    });
  });

  // Each row holds a document key, the changes and the exact messages. The messages are compared
  // in order, so moving a check within findErrors or rewording a message breaks its row. An empty
  // list means that the document must pass. Changes that are no object, as for min_app_version,
  // replace the whole document. The title prints the changes as JSON, which leaves out fields set
  // to undefined.
  it.each([
    ['onboarding_config', { tabs: [] }, ['tabs is undefined or empty']],
    [
      'onboarding_config',
      { tabs: [{ id: 'AGE' }, { id: 'GENDER' }, { id: 'AGE' }] },
      ['AGE is listed twice'],
    ],
    ['onboarding_config', { createPlanTabId: undefined }, []],
    [
      'onboarding_config',
      { tabs: [{ id: 'AGE' }, { id: 'age' }, {}], rateUsFlowTabId: null },
      [
        'age is not included in the onboardingTabIds.',
        'undefined is not included in the onboardingTabIds.',
        'rateUsFlowTabId null invalid or  is not included in the onboardingTabIds.',
      ],
    ],

    ['local_notification_config', { groups: [] }, ['groups is undefined or empty']],
    [
      'local_notification_config',
      { groups: { Weather: {}, HabitReminders: null } },
      ['Weather is not included in the groups.', 'HabitReminders group is undefined or empty in groups'],
    ],
    [
      'local_notification_config',
      group({ id: 'habits', enabled: 1, children: undefined }),
      [
        'id in groups.HabitReminders is invalid or empty',
        'enabled in groups.HabitReminders is invalid or empty',
        'children in groups.HabitReminders is not an array',
      ],
    ],
    [
      'local_notification_config',
      group({ children: [null, { id: 'Weather', enabled: 'yes' }] }),
      [
        'chidren 0 index the group HabitReminders is invalid or empty',
        'id value of 1 index the groups.HabitReminders.children  is invalid or empty',
        'enable value of 1 index the groups.HabitReminders.children is invalid or empty',
      ],
    ],

    [
      'localizations_config',
      { xx: {}, de: [], en: { title: 5, empty: '' } },
      [
        'Invalid translations for de: Not an object',
        'Invalid value for key "$title" in language $en: Not a string',
        'Invalid language tag: xx',
      ],
    ],

    ['banner_config', { plus: undefined }, ['plus is missing or invalid value']],
    ['banner_config', plus({ button: false, image: { en: '', de: null } }), []],
    ['banner_config', plus({ button: { ...colors, textKey: 'rate' }, deeplink: 'velora.habit://today' }), []],
    [
      'banner_config',
      plus({ deeplink: null, image: { english: 'a', en: 5 }, button: 5 }),
      [
        'plus.deeplink is not a string at least 1 character',
        'plus.image.english is invalid langluage key',
        'plus.image.en value is not a string',
        'plus.button is not an object',
        'plus.button.color is not a string at least 1 character',
        'plus.button.tapcolor is not a string at least 1 character',
        'plus.button.textcolor is not a string at least 1 character',
      ],
    ],

    ['motivation_config', { themeImageData: undefined }, ['themeImageData is invalid or missing']],
    [
      'motivation_config',
      {
        howManyTextWillDisplayEachDay: '3',
        plusUserSpaces: ['TODAY', 'PROFILE'],
        themeImageData: [
          theme,
          { id: '', image: 'ftp://a.example', blurImage: 'a', tinyImage: 'a.example?b' },
        ],
      },
      [
        'howManyTextWillDisplayEachDayInvaidOrMissing is invalid or missing',
        'PROFILE in plusUserSpaces is not acceptable item',
        'themeImageData[1].id is invalid or missing',
        'themeImageData[1].blurImage is invalid or missing',
        'themeImageData[1].tinyImage is invalid or missing',
        'themeImageData[1].image is invalid or missing',
      ],
    ],

    [
      'insights_config',
      { insightsConfigId: ' ', isCloseButtonVisible: 'true', availableLanguages: ['en', 'EN'] },
      ['isCloseButtonVisible is invalid or empty', 'EN is not a invalid languga tag in availableLanguages'],
    ],

    ['rate_us_config', { triggerAction: [], rateUsModalCtaButtonKey: undefined }, []],
    [
      'rate_us_config',
      { isEnabled: 'true', triggerAction: ['Always'], onboardingRateUsScreenButtonKey: '' },
      [
        'isEnabled is invalid or empty',
        'Always is not include RateUsTriggerAction in triggerAction',
        'onboardingRateUsScreenButtonKey is invalid or missing',
      ],
    ],
    [
      'rate_us_config',
      { rateUsModalCtaButtonKey: 'rat' },
      ['ar', 'id', 'de', 'en', 'es', 'fr', 'he', 'it', 'ja', 'pt', 'tr', 'ru'].map(
        (language) => `rateUsModalCtaButtonKey rat key is not included in ${language} localization file`,
      ),
    ],

    [
      'external_authenticators_config',
      { availableAuthenticators: ['Apple', 'Email'] },
      ['Email is not include  AvailableAuthenticators in availableAuthenticators'],
    ],
    ['achievements_config', { badgeEarnedControlFrequency: 0 }, []],
    [
      'achievements_config',
      { enabled: 1, badgeEarnedControlFrequency: -1 },
      ['enabled is undefined or empty', 'badgeEarnedControlFrequency is invalid or missing'],
    ],
    ['calendar_screen_initial_tab_config', { initialTab: '' }, ['initialTab is invalid or missing']],
    ['calendar_screen_initial_tab_config', { initialTab: 'journal' }, ['initalTab is not included in Tabs']],

    ['app_icon_config', { dateType: undefined, iconName: 'NoSuchIcon' }, []],
    ['app_icon_config', { dateType: 'utc' }, ['dateType must be either "local" or "global"']],
    [
      'app_icon_config',
      { dateType: null, startDate: 'soon', endDate: undefined },
      [
        'dateType is invalid or missing',
        'startDate is invalid or missing',
        'endDate is invalid or missing',
        'startDate must be earlier than endDate',
      ],
    ],
    [
      'app_icon_config',
      { startDate: '2024-12-01 00:00', endDate: '2024-12-01 00:00' },
      ['startDate must be earlier than endDate'],
    ],

    ['min_app_version', '10.02.3', []],
    ['min_app_version', '1.2', ['min_app_version must be in semantic version format (e.g., "1.2.3")']],
    ['min_app_version', '1.2.3-b', ['min_app_version must be in semantic version format (e.g., "1.2.3")']],
    ['min_app_version', 2, ['expected type for min_app_version is "string" but got number']],
  ] as const)('%s with %j', (id, changes, errors) => {
    // A passing result carries no errors field, so an empty list is turned into the bare hasError:
    // false.
    expect(validate(id, changes)).toEqual(errors.length ? { hasError: true, errors } : { hasError: false });
  });

  // The base class is abstract, so a concrete subclass is needed to reach its check methods. The
  // ones called below use no container.
  const checks = new InsightsConfigValidator();

  // Hex takes 3, 4, 6 or 8 digits, so five fail. The rgb pattern counts digits without checking
  // the range, so 999 passes. Alpha may be 0, 1, 1.00 or a fraction such as .5, but not 1.5. Only
  // the hex pattern ignores case, hence 'RGB' fails, and all patterns are anchored, so a leading
  // space fails too.
  it.each([
    ['#12345', false],
    ['#12345678', true],
    ['white', false],
    ['rgb(999,0,0)', true],
    ['rgb( 1 , 2 , 3 , .5 )', true],
    ['rgba(1,2,3,1.00)', true],
    ['rgba(1,2,3,1.5)', false],
    ['RGB(1,2,3)', false],
    ['hsl(1,2%,3%)', true],
    ['hsl(1,2,3)', false],
    ['hsl(1,2 %,3%)', false],
    [' #fff', false],
  ])('judge the colour %j', (color, expected) => {
    expect(checks.isValidColor(color)).toBe(expected);
  });

  // A host needs a dot and a last label of at least two letters, which rules out 'localhost' and
  // 'pictures.e'. After the host only a slash or the end may follow, so a port fails, while a
  // query passes behind a path. The scheme is matched in lower case.
  it.each([
    ['https://pictures.example/a+b.jpg?x=1', true],
    ['pictures.example', true],
    ['localhost', false],
    ['pictures.e', false],
    ['https://pictures.example:80/a', false],
    ['https://me@pictures.example/a', false],
    ['pictures.example/a b', false],
    ['HTTP://pictures.example', false],
  ])('judge the address %j', (address, expected) => {
    expect(checks.isValidURL(address)).toBe(expected);
  });

  it('do not treat null as a missing value', () => {
    expect(checks.isValidPositiveNumber({ value: undefined, isOptional: true })).toBe(true);
    // isOptional excuses undefined alone. Null then falls through to the type test, where typeof
    // null is 'object'.
    expect(checks.isValidPositiveNumber({ value: null, isOptional: true })).toBe(false);
    expect(checks.isValidString({ value: null, isOptional: true })).toBe(false);
    expect(checks.isValidColor(null, true)).toBe(false);
  });
});

// Stands outside the describe block, but the beforeEach of the file still applies, so the two
// small sources are registered as well.
it('rejects an unknown localization key only once the translations are loaded', async () => {
  const source = new LocalLocalizationSource();
  container.registerInstance<ILocalizationSource>('ILocalizationSource', source);
  const hasError = (key: string) => validate('rate_us_config', { rateUsModalCtaButtonKey: key }).hasError;
  // One source that is still loading silences the check for all sources, so even a key that none
  // of them has yet would pass.
  expect(hasError('rateUsModal_ctaButton_text')).toBe(false);

  // isLoading looks for the 'en' file, whichever language is loaded. The rejection of unknown_key
  // below therefore relies on that file being present after this call.
  await source.loadLanguage('de');
  expect(hasError('rateUsModal_ctaButton_text')).toBe(false);
  expect(hasError('unknown_key')).toBe(true);
});
