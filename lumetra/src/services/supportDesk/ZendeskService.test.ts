import { zendesk } from '@orlenta/platform';
import { container } from 'tsyringe';
import { expect, it, vi } from 'vitest';

import type { IZendeskPayloadGetter } from './types';
import { ZendeskService } from './ZendeskService';

vi.useFakeTimers();

it('needs a payload getter, starts the SDK once, and identifies and tags each request', async () => {
  const initialize = vi.spyOn(zendesk, 'initialize');
  const identify = vi.spyOn(zendesk, 'identifyAnonymous');
  const showNewTicket = vi.spyOn(zendesk, 'showNewTicket');
  expect(() => new ZendeskService()).toThrow('IZendeskPayloadGetter');

  container.registerInstance<IZendeskPayloadGetter>('IZendeskPayloadGetter', {
    getZendeskCredentials: () => ({ zendeskAppId: 'app', zendeskClientId: 'client', zendeskUrl: 'desk' }),
    getClientInfo: async () => ({ zendeskUser: { name: ' Ada ' }, clientId: 'c', deviceId: '', userId: 'u' }),
    getZendeskLanguage: () => 'en',
    getClientSpesificTags: () => ['host'],
  });
  await new ZendeskService().showHelpCenter();
  await new ZendeskService().showNewTicket({ extraTags: ['extra'] });

  expect(initialize).toHaveBeenCalledOnce();
  expect(identify).toHaveBeenLastCalledWith('Ada ', undefined);
  expect(showNewTicket.mock.lastCall![0].tags.slice(5)).toEqual(['host', 'c', 'user_Id:u', 'extra']);
});
