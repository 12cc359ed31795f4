-- Which tutorials a player has been through, and which coins the hub's has given.
create table tutorial(
    player text primary key references player(id) on delete cascade,
    hub text not null default '0', daily_mission text not null default '0', shop text not null default '0',
    multiplayer text not null default '0', animated_lesson text not null default '');

create table tutorial_gift(
    player text not null references player(id) on delete cascade, coins int not null,
    primary key(player, coins));
