-- A person may use two devices in two time zones: each has its own today.
alter table session add column time_zone text not null default 'UTC';
update session set time_zone = account.time_zone from account where account.id = account_id;
alter table account drop column time_zone;
alter table silent_code drop column time_zone;
