import { Channel } from '../events/Channel';

const channel = new Channel('zendesk');

/** There are no support screens without the vendor's SDK: a request for one is reported, and dismissed at once. */
function show(screen: string, { tags, ...options }: { tags: string[] }, onDismiss: () => void): void {
  channel.report(screen, { ...options, tags: tags.join(' ') });
  onDismiss();
}

export const zendesk = {
  initialize: (account: { zendeskUrl: string; appId: string; clientId: string }) =>
    channel.report('initialize', { zendeskUrl: account.zendeskUrl }),
  identifyAnonymous: (name: string, email?: string) => channel.report('identify', { name, email }),
  showHelpCenter: (options: { tags: string[]; language: string }, onDismiss: () => void) =>
    show('show_help_center', options, onDismiss),
  showNewTicket: (options: { tags: string[] }, onDismiss: () => void) =>
    show('show_new_ticket', options, onDismiss),
};
