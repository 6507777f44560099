-- Accounts that were registered by e-mail and that nobody has signed in to yet. Their registration can still be corrected.
create table sign_up (
  session_id uuid primary key references session on delete cascade,
  account_id uuid not null references account on delete cascade,
  ends_at timestamptz not null
);
create index sign_up_account on sign_up (account_id);
