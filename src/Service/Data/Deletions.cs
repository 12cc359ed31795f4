using System.Runtime.CompilerServices;

namespace Tolvik.Service.Data;

/// <summary>
/// Removes players and accounts with every row that refers to them, in whichever table and copy. Only fingerprints of a player's
/// codes stay, so that a device which still plays under one is told, and nobody else is given it.
/// </summary>
sealed class Deletions(Database data, DatabaseFile file, Players players)
{
    public static string? SuccessorOf(Database data, string code) =>
        data.First($"select successor from deleted_code where hash = {Fingerprint(code)}", row => row.GetString(0));

    /// <summary>
    /// The guest who plays on in a deleted player's place, always the same; null for a code that was never deleted. A login name
    /// without its <paramref name="proof"/> leads to a guest of its own, so whoever guesses the name learns nothing of the child's.
    /// </summary>
    public Player? Successor(string code, string proof) => SuccessorOf(data, code) is null ? null : Successor(proof) ?? Successor(code);

    private Player? Successor(string code) => SuccessorOf(data, code) is { } next
        ? players.ByStudentId(next) ?? Successor(next) ?? players.CreateGuest(next)
        : null;

    public void Delete(Account account)
    {
        players.OfAccount(account.Id).ForEach(Remove);
        DeleteReportsOf(account.Email);
        data.Run($"update player set kept_for = null where kept_for = {account.Email}");
        DeleteWithDependants("account", account.Id);
        data.AfterCommit(file.Forget);
    }

    public void Delete(Player player)
    {
        Remove(player);
        data.AfterCommit(file.Forget);
    }

    private void Remove(Player player)
    {
        var (ofCodes, ofNames) = (Players.NewStudentId(), Players.NewStudentId());
        foreach (var code in data.All($"select code from code where player = {player.Id}", row => row.GetString(0)))
        {
            var successor = code == player.Id || code == player.StudentId ? ofCodes : ofNames;
            data.Run($"insert into deleted_code(hash, successor) values ({Fingerprint(code)}, {successor})");
            DeleteReportsOf(code);
        }
        // A guest who gave their stars to this player can't give them to another one.
        data.Run($"update player set given_to = '' where given_to = {player.Id}");
        DeleteWithDependants("player", player.Id);
    }

    private void DeleteReportsOf(string name) =>
        data.Run($"delete from error_report where game_code = {name} collate nocase or instr(lower(error_message), lower({name})) > 0");

    private static string Fingerprint(string code) => Passwords.Fingerprint(code.ToLowerInvariant());

    /// <summary>The names in these statements come from the schema, never from a call.</summary>
    private void DeleteWithDependants(string table, string id)
    {
        var dependants = data.All($"""
            select t.name, k."from" from sqlite_schema t, pragma_foreign_key_list(t.name) k
            where t.type = 'table' and k."table" = {table} and k.on_delete = 'NO ACTION'
            """, row => (Table: row.GetString(0), Column: row.GetString(1)));
        foreach (var (name, column) in dependants.Append((table, "id")))
            data.Run(FormattableStringFactory.Create($"delete from \"{name}\" where \"{column}\" = {{0}}", id));
        data.Run($"insert into deleted_id(id) values ({id})");
    }
}
