-- A profile's key is made from this number, and ends when it grows.
alter table player add column key_round int not null default 0;
