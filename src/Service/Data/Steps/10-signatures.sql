-- An adaptive result counts once, whatever planet it comes for. So its signature is looked for among all.
create index result_hash on result(hash) where adaptive = 1;
