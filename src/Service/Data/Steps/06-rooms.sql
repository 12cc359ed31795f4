-- What other children see in place of a login. The name hangs on what it was made from, and changes with that.
create table public_name(
    player text primary key references player(id) on delete cascade,
    made_from text not null, name text not null unique collate nocase);

-- Who met in a duel, from its beginning on. The score is null until a result counts.
create table duel_player(
    duel text not null, player text not null references player(id) on delete cascade, score int,
    primary key(duel, player)) without rowid;
