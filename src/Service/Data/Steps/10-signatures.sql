-- An adaptive result counts once, whatever planet it comes for. So its signature is looked for among all.
create index result_hash on result(hash) where adaptive = 1;

-- No race takes so many letters. Whoever opened one that does would hold up everybody else.
delete from ghost where length(answers) > 200000;
