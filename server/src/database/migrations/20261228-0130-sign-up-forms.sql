-- The form that has created an account corrects it until somebody signs in. A session may be shared by a family.
drop table sign_up;
alter table account add column sign_up_form text;
create index account_sign_up_form on account (sign_up_form) where sign_up_form is not null;
