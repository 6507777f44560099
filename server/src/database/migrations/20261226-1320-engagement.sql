create table engagement_profile (
  account_id uuid primary key references account on delete cascade
);
