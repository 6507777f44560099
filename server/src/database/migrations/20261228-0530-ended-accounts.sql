create index former_account_disowned on former_account (ended_at) where account_id is null;
