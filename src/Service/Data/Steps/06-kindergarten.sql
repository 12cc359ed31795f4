-- The addresses that grown-ups give in the kindergarten edition, each with the child's name.
create table kindergarten_address(
    email text primary key collate nocase, name text not null, player text not null references player(id)) without rowid;
