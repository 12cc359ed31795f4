-- What a player's Zivorero wears, from the first save on, and the parts that were bought.
create table outfit(
    player text primary key references player(id) on delete cascade,
    gender text not null, hat text not null, eyes text not null, skin text not null, clothes text not null);

create table bought_part(
    player text not null references player(id) on delete cascade, part text not null,
    primary key(player, part));
