-- What an account may write a day, however much others of its network have written.
alter table account add column reserved_bytes integer not null default 100000;
alter table silent_code add column reserved_bytes integer not null default 100000;
