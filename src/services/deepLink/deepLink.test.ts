import { type ICrashlyticsService, LumetraPubSub } from '@orlenta/lumetra';
import { openLink } from '@orlenta/platform';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it, vi } from 'vitest';

import { AppConfig } from '#/config/AppConfig';
import { NavigationStack, type NavigationStackName } from '#/constants/AppConstantsIndex';
import { AppStartedPubSubData, NavigationStackUpdatedPubSubData } from '#/messages';
import { navigationRef } from '#/navigation/NavigationFunctions';
import { useAuthenticationStore, useUserStore } from '#/stores';

import { DeepLink } from './DeepLink';
import { DeepLinkService } from './DeepLinkService';

const scheme = AppConfig.fallbackUrl;
const records: string[] = [];
let launchLink: string | null = null;

vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  getInitialLink: async () => launchLink,
}));

function showStack(stack: NavigationStackName) {
  const isSetUp = stack === NavigationStack.INTERNAL_STACK;
  useAuthenticationStore.setState({ isAuthenticated: isSetUp });
  useUserStore.setState({ userSummary: isSetUp ? { onboardingCompleted: true } : undefined });
  LumetraPubSub.publishSync(new NavigationStackUpdatedPubSubData({ stack }));
}

beforeEach(() => {
  records.length = 0;
  launchLink = null;
  LumetraPubSub.clearAllSubscriptions();
  container.reset();
  container.registerInstance<ICrashlyticsService>('ICrashlyticsService', {
    recordError: (error, tag) => records.push(`${tag}: ${(error as Error).message}`),
    log: (label, data) => records.push(`${label} ${JSON.stringify(data)}`),
  });
  showStack(NavigationStack.EXTERNAL_STACK);
});

describe('a link', () => {
  const codec = new DeepLink(scheme);

  it.each([
    ['today', { screen: 'TODAY' }],
    ['HABIT_Streaks_List', { screen: 'HABIT_STREAKS_LIST' }],
    ['calendar?tab=journal&day=1&day=2', { screen: 'CALENDAR', params: { tab: 'journal', day: ['1', '2'] } }],
    ['quiz?id=a%26b+c#top', { screen: 'QUIZ', params: { id: 'a&b c' } }],
    ['quiz?__proto__=x', { screen: 'QUIZ', params: JSON.parse('{"__proto__":"x"}') }],
    [
      `af?deep_link_value=${encodeURIComponent(`${scheme}calendar?tab=x`)}`,
      { screen: 'CALENDAR', params: { tab: 'x' } },
    ],
  ])('%s is parsed, and survives a round trip', (path, link) => {
    expect(codec.parse(scheme + path)).toEqual(link);
    expect(codec.parse(codec.stringify(codec.parse(scheme + path)!))).toEqual(link);
  });

  it.each([
    [`${scheme}nowhere?token=secret`, `${scheme}nowhere`],
    [`${scheme}today/tomorrow`, `${scheme}today/tomorrow`],
    [`${scheme}toString`, `${scheme}toString`],
    ['other.app://today', 'other.app://today'],
    [`${scheme}af`, ''],
    ['', ''],
  ])('"%s" leads nowhere, and its report holds no parameters', (link, reported) => {
    expect(codec.parse(link)).toBeUndefined();
    expect(records).toEqual([`DeepLink.parse: Cannot parse deepLink: ${reported}`]);
  });
});

describe('the deep-link service', () => {
  const opened: string[] = [];
  let service: DeepLinkService;
  let onReady: () => void;

  beforeEach(() => {
    opened.length = 0;
    vi.spyOn(navigationRef, 'addListener').mockImplementation((_event, listener) => {
      onReady = listener as () => void;
      return () => {};
    });
    service = new DeepLinkService();
    vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    const end = service.subscribe((url) => opened.push(url.replace(scheme, '')));
    return end;
  });

  it.each([
    ['today', 'buffer', 'success'],
    ['onboarding', 'success', 'fail'],
    ['forgot_password', 'success', 'success'],
    // Otherwise the page would open once more after the questions, if it was reloaded.
    ['confirm_email', 'success', 'success'],
  ])('checks %s against the active stack', (path, signedOut, signedIn) => {
    expect(service.validateDeepLink(scheme + path)).toBe(signedOut);
    showStack(NavigationStack.INTERNAL_STACK);
    expect(service.validateDeepLink(scheme + path)).toBe(signedIn);
  });

  it('opens a link that was tapped while signed out after the sign-in, once', async () => {
    await openLink(`${scheme}calendar?tab=journal`);
    expect(opened).toEqual([]);

    showStack(NavigationStack.INTERNAL_STACK);
    expect(opened).toEqual(['calendar?tab=journal&deepLinkSource=deep_link']);

    showStack(NavigationStack.EXTERNAL_STACK);
    showStack(NavigationStack.INTERNAL_STACK);
    expect(opened).toHaveLength(1);
  });

  it('opens each link that was dispatched while signed out, once', () => {
    service.dispatchDeepLink({ deepLink: `${scheme}settings`, deepLinkSource: 'attribution_link' });
    service.dispatchDeepLink({
      deepLink: `${scheme}quiz?deepLinkSource=deep_link`,
      deepLinkSource: 'remote_notification',
    });
    showStack(NavigationStack.INTERNAL_STACK);
    const both = ['settings?deepLinkSource=attribution_link', 'quiz?deepLinkSource=remote_notification'];
    expect(opened).toEqual(both);

    showStack(NavigationStack.EXTERNAL_STACK);
    showStack(NavigationStack.INTERNAL_STACK);
    expect(opened).toEqual(both);
  });

  it('does not open a link again that was dispatched just before its stack is announced', () => {
    useAuthenticationStore.setState({ isAuthenticated: true });
    useUserStore.setState({ userSummary: { onboardingCompleted: true } });
    service.dispatchDeepLink({ deepLink: `${scheme}quiz`, deepLinkSource: 'remote_notification' });
    showStack(NavigationStack.INTERNAL_STACK);
    expect(opened).toHaveLength(1);
  });

  it('gives the launch link once for each window, after one that was dispatched too early', async () => {
    showStack(NavigationStack.INTERNAL_STACK);
    launchLink = `${scheme}settings`;
    vi.spyOn(navigationRef, 'isReady').mockReturnValue(false);
    service.dispatchDeepLink({ deepLink: `${scheme}quiz`, deepLinkSource: 'remote_notification' });

    expect(await service.getInitialURL()).toBe(`${scheme}quiz?deepLinkSource=remote_notification`);
    expect(await service.getInitialURL()).toBe(`${scheme}settings?deepLinkSource=deep_link`);
    expect(await service.getInitialURL()).toBeUndefined();

    LumetraPubSub.publishSync(new AppStartedPubSubData({ nativeStartTimestamp: 0, jsStartTimestamp: 0 }));
    expect(await service.getInitialURL()).toBe(`${scheme}settings?deepLinkSource=deep_link`);
  });

  it.each(['before', 'after'])(
    'opens the latest of the links that come %s the navigation asks for its first one, once',
    async (moment) => {
      showStack(NavigationStack.INTERNAL_STACK);
      launchLink = `${scheme}today`;
      const isReady = vi.spyOn(navigationRef, 'isReady').mockReturnValue(false);
      const initial = moment === 'after' ? await service.getInitialURL() : undefined;
      await openLink(`${scheme}settings`);
      service.dispatchDeepLink({ deepLink: `${scheme}quiz`, deepLinkSource: 'attribution_link' });
      await openLink(`${scheme}calendar`);
      const first = initial ?? (await service.getInitialURL());
      isReady.mockReturnValue(true);
      for (let time = 0; time < 2; time++) onReady();

      const [today, calendar] = ['today', 'calendar'].map((path) => `${path}?deepLinkSource=deep_link`);
      expect([first, ...opened]).toEqual(
        moment === 'after' ? [scheme + today, calendar] : [scheme + calendar],
      );
      expect(await service.getInitialURL()).toBeUndefined();
    },
  );

  it('opens a link once that comes while Android looks up the launch link, and is then given as that too', async () => {
    showStack(NavigationStack.INTERNAL_STACK);
    launchLink = `${scheme}calendar`;
    const isReady = vi.spyOn(navigationRef, 'isReady').mockReturnValue(false);
    const initial = service.getInitialURL();
    await openLink(launchLink);
    expect(await initial).toBe(`${scheme}calendar?deepLinkSource=deep_link`);
    isReady.mockReturnValue(true);
    onReady();
    expect(opened).toEqual([]);
  });

  it('reports nothing when a signed-in user starts with the address of the welcome screen', async () => {
    showStack(NavigationStack.INTERNAL_STACK);
    launchLink = `${scheme}onboarding_welcome`;
    expect(await service.getInitialURL()).toBeUndefined();
    expect(records).toEqual([]);
  });

  it('reports a notification that starts the app of a signed-in user with the welcome screen', async () => {
    showStack(NavigationStack.INTERNAL_STACK);
    const isReady = vi.spyOn(navigationRef, 'isReady').mockReturnValue(false);
    service.dispatchDeepLink({
      deepLink: `${scheme}onboarding_welcome`,
      deepLinkSource: 'remote_notification',
    });
    expect(await service.getInitialURL()).toBeUndefined();
    isReady.mockReturnValue(true);
    expect(records).toContain('DeepLinkService.getInitialURL: DeepLink validation failed');
  });

  it('refuses a route of the signed-out stack while signed in, without logging its parameters', async () => {
    showStack(NavigationStack.INTERNAL_STACK);
    await openLink(`${scheme}onboarding?code=secret`);
    expect(opened).toEqual([]);
    expect(records).toEqual([
      `DeepLink {"deepLink":"${scheme}onboarding"}`,
      'DeepLinkService.subscribe: DeepLink validation failed',
    ]);
  });
});
