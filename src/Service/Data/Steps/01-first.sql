create table account(
    id text primary key, email text unique collate nocase, password text,
    name text not null, role text not null, country text not null default '',
    is_marketing text not null default '', register_from text not null default '', created_at text not null default '');

create table player(
    id text primary key, account text not null references account(id),
    student_id text not null unique, username text not null unique collate nocase, password blob not null,
    first_name text not null, initial text not null, grade text not null, age text not null default '',
    avatar int not null default 999, nickname1 int not null default 0, nickname2 int not null default 0,
    coins int not null default 0, play_time int not null default 0, login_day int not null default 0);

-- Every name that ever led to a player still does, so that results kept on a device find their way.
create table code(code text primary key collate nocase, player text not null references player(id)) without rowid;

create table progress(
    player text not null references player(id), planet text not null,
    stars int not null default 0, best_score int not null default 0, best_skill int not null default 0,
    highest_level int not null default 0, passed int not null default 0, served_level int not null default 0,
    primary key(player, planet)) without rowid;

create table result(
    id integer primary key, player text not null references player(id), planet text not null,
    hash text not null, played_time text not null, adaptive int not null, score int not null,
    unique(player, planet, hash, played_time));

-- What pays once a day.
create table day(
    player text not null references player(id), date text not null, mark text not null,
    primary key(player, date, mark)) without rowid;

create table quiz_result(
    player text not null references player(id), quiz text not null, type text not null, score int not null,
    primary key(player, quiz)) without rowid;

create table error_report(
    id integer primary key, game_code text not null, error_message text not null,
    device_name text not null, scene text not null, planet_id text not null,
    unique(game_code, error_message));

create table feedback(
    id integer primary key, player text not null references player(id), sent_at text not null,
    subject text not null, comment text not null, details text not null, image blob);
