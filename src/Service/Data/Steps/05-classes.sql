-- Classes and what they are set stand in the teacher's file. These rows hang on its codes and ids, and outlive its entries.
create table member(player text not null references player(id), class text not null, primary key(player, class)) without rowid;

create table playlist_intro(player text primary key references player(id)) without rowid;

create table playlist_game(
    player text not null references player(id), playlist int not null, planet text not null, stars int not null,
    primary key(player, playlist, planet)) without rowid;

-- The end that the child was told of: 'cancelled', or the due date.
create table playlist_notice(
    player text not null references player(id), playlist int not null, ending text not null,
    primary key(player, playlist)) without rowid;

-- Its rows name quizzes that never were, and must not count for a teacher's quiz of the same number.
drop table quiz_result;

create table quiz_guest(player text not null references player(id), quiz int not null, primary key(player, quiz)) without rowid;

create table quiz_score(
    quiz int not null, player text not null references player(id), score int not null,
    -- Counts up within a quiz: of two equal scores, the one that was reached first wins.
    turn int not null,
    claimed int not null default 0,
    primary key(quiz, player)) without rowid;

create table test_result(
    player text not null references player(id), test int not null, type text not null,
    correct int not null, answered int not null, taken_at text not null, sent text not null,
    primary key(player, test, type));
