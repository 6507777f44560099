-- An account from a sign-in provider has no e-mail address here, so it can never be reached through one.
alter table account
  add column provider text,
  add column provider_subject text,
  add column email_confirmed_at timestamptz;
create unique index account_provider on account (provider, provider_subject) where provider is not null;

create table email_confirmation (
  hash text primary key,
  account_id uuid not null references account on delete cascade,
  ends_at timestamptz not null
);
create index email_confirmation_account on email_confirmation (account_id);

-- Kept in the database, so that every process can serve them and they go with their account.
create table photo (
  name text primary key,
  account_id uuid not null references account on delete cascade,
  -- Of the secret in the upload address; null once that has been used.
  upload_hash text,
  content bytea,
  -- Of the upload address and of an uploaded photo that nobody chose; null for the account's photo.
  ends_at timestamptz
);
create index photo_account on photo (account_id);
