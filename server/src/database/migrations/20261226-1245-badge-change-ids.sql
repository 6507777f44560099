-- Badges are evaluated outside a transaction; the latest id tells whether something has changed meanwhile.
alter table badge_change add column id bigint generated always as identity;
