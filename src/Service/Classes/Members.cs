using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Classes;

/// <summary>Who is in which class. A child may be in several, and stays a member while a class is taken out of the file.</summary>
sealed class Members(Database data, Players players, ClassFile file)
{
    /// <summary>Of a class's account, and in the user map of every member: the menu shows playlists and tests for it.</summary>
    public const string Role = "teacher";

    public void AddTo(CallTable calls) => calls.AddProven("link-my-profile", (call, player) =>
    {
        if (Find(call.Field("class_code")) is not { } found)
            return new("fail", "invalid class code");
        Join(player, found);
        return Reply.Done;
    });

    public SchoolClass? Find(string typedCode) => file.Read().FirstOrDefault(one => ClassFile.IsCode(one.Code, typedCode));

    public SchoolClass[] ClassesOf(Player player)
    {
        var codes = data.All($"select class from member where player = {player.Id}", row => row.GetString(0));
        return [.. file.Read().Where(one => codes.Contains(one.Code))];
    }

    /// <summary>What the caller may see: nothing for who only knows a member's login name.</summary>
    public SchoolClass[] ShownTo(Call call, Player player) => players.IsCaller(player, call.GameCode, call.Proof) ? ClassesOf(player) : [];

    /// <summary>A new child of the class's own account, which has neither address nor password to sign in with.</summary>
    public Player SignUp(SchoolClass joined, Func<string, Player> createInAccount)
    {
        var account = "class " + joined.Code;
        data.Run($"insert into account(id, name, role) values ({account}, {joined.Name}, {Role}) on conflict(id) do nothing");
        var player = createInAccount(account);
        Join(player, joined);
        return player;
    }

    private void Join(Player player, SchoolClass joined) =>
        data.Run($"insert into member(player, class) values ({player.Id}, {joined.Code}) on conflict(player, class) do nothing");
}
