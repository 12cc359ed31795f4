-- The floors of the ship that a player has opened, and the items won for them.
create table ship_floor(
    player text not null references player(id) on delete cascade, floor integer not null,
    primary key(player, floor));

create table ship_item(
    player text not null references player(id) on delete cascade, item integer not null, placed integer not null default 0,
    primary key(player, item));
