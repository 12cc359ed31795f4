-- A player may have no account, and such a guest may have no login.
create table new_player(
    id text primary key, account text references account(id),
    student_id text not null unique, username text unique collate nocase, password blob,
    first_name text not null, initial text not null, grade text not null, age text not null default '',
    avatar int not null default 999, nickname1 int not null default 0, nickname2 int not null default 0,
    coins int not null default 0, play_time int not null default 0, login_day int not null default 0,
    -- The address that a child gave, until somebody signs up with it.
    kept_for text collate nocase,
    -- When a parent asked for this player, in seconds since 1970.
    asked_at int,
    -- A guest's stars go to one other player, once.
    given_to text,
    check ((username is null) = (password is null)));

insert into new_player(id, account, student_id, username, password, first_name, initial, grade, age, avatar, nickname1, nickname2, coins, play_time, login_day)
select id, account, student_id, username, password, first_name, initial, grade, age, avatar, nickname1, nickname2, coins, play_time, login_day
from player order by rowid;
drop table player;
alter table new_player rename to player;

create table account_key(id integer primary key, hash text not null unique, account text not null references account(id));

create table wrong_try(name_hash text primary key, count int not null, last_at int not null) without rowid;

-- All codes of one deleted player name the same guest, who is made when one of them is first used.
create table deleted_code(hash text primary key, successor text not null) without rowid;
