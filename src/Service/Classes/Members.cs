using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Classes;

/// <summary>Who is in which class. A child may be in several, and stays a member while a class is taken out of the file.</summary>
sealed class Members(Database data, Players players, ClassFile file, Tries tries, TimeProvider clock)
{
    /// <summary>How many of those who signed up with a class code may have played: enough for years of a class.</summary>
    private const int MostChildren = 200;

    /// <summary>
    /// The role of a class's account. Every member's user map has it too, so that the menu shows playlists and tests.
    /// </summary>
    public const string Role = "teacher";

    public void AddTo(CallTable calls) => calls.Add("link-my-profile", call => WithTypedCode(call, found => calls.OfProven((_, player) =>
    {
        if (found is null)
            return new("fail", "invalid class code");
        Join(player, found);
        return Reply.Done;
    })(call)));

    /// <summary>Answers with the class whose code was typed, null for none. A machine that sent too many wrong ones waits.</summary>
    public Reply WithTypedCode(Call call, Func<SchoolClass?, Reply> answer)
    {
        var (code, machine) = (call.Field("class_code").Trim(), tries.OfCodes(call.Machine));
        if (code == "")
            return answer(null);
        var found = file.Read().FirstOrDefault(one => ClassFile.IsCode(one.Code, code));
        // Counted before the answer, whose refusal would undo it.
        var mustWait = data.Do(() =>
        {
            if (tries.MustWait(machine))
                return true;
            // A right one doesn't end the count: everybody in a class knows one.
            if (found is null)
                tries.Count(machine);
            return false;
        });
        return mustWait ? Reply.Refused(AccountRules.TooManyTries) : answer(found);
    }

    public SchoolClass[] ClassesOf(Player player)
    {
        var codes = data.All($"select class from member where player = {player.Id}", row => row.GetString(0));
        return [.. file.Read().Where(one => codes.Contains(one.Code))];
    }

    /// <summary>What the caller may see: nothing for who only knows a member's login name.</summary>
    public SchoolClass[] ShownTo(Call call, Player player) => players.IsCaller(player, call.GameCode, call.Proof) ? ClassesOf(player) : [];

    /// <summary>A new child of the class's own account, which has neither address nor password to sign in with. Null when it is full.</summary>
    public Player? SignUp(SchoolClass joined, Func<string, Player> createInAccount)
    {
        var account = "class " + joined.Code;
        if (data.Number($"""
            select count(*) from player p where account = {account} and exists(select 1 from result where player = p.id)
            """) >= MostChildren)
            return null;
        data.Run($"insert into account(id, name, role) values ({account}, {joined.Name}, {Role}) on conflict(id) do nothing");
        var player = createInAccount(account);
        Join(player, joined);
        return player;
    }

    /// <summary>Playlists that have ended by then are no news to a new member.</summary>
    private void Join(Player player, SchoolClass joined)
    {
        if (data.Run($"insert into member(player, class) values ({player.Id}, {joined.Code}) on conflict(player, class) do nothing") == 0)
            return;
        foreach (var ended in joined.Playlists.Where(playlist => playlist.StatusAt(clock.GetUtcNow()) != Playlist.Active))
            data.Run($"replace into playlist_notice(player, playlist, ending) values ({player.Id}, {ended.Id}, {ended.Ending})");
    }
}
