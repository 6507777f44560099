-- The size of an account's plans, so that a request for a large answer is recognised before anything is loaded.
alter table account add column plan_bytes integer not null default 0;
update account set plan_bytes = total from (
  select account_id, sum(octet_length(plan::text)) as total from habit join habit_version on habit_id = id group by 1
) as plans where account_id = account.id;
