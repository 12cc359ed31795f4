using System.Globalization;
using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>
/// Players without an account, and codes that are typed in. A typed code opens a player without a
/// password, so it must be the long one.
/// </summary>
sealed class GuestCalls(Database data, Players players, Progress progress, Rewards rewards, Tries tries, LocalServiceOptions options)
{
    private static readonly Reply UnknownCode = new("fail", AccountRules.UnknownPlayer);

    private static readonly string[] CodeFields =
    [
        "id", "type", "code", "seed", "profile_id", "device_id", "quiz_id", "class_id", "played", "enable", "created_at", "updated_at", "deleted_at",
    ];

    public void AddTo(CallTable calls)
    {
        calls.Add("game/student-id/anonymous", NewGuest);
        calls.Add("game-code/anonymous", NewGuest);
        calls.Add("game/student-id/login", LoginOfGuest);
        calls.Add("api/game/sign-up", NamedGuest);
        calls.Add("game/check-student-id", (_, _) => Reply.Done);
        calls.Add("game/student-id", call => Describe(call.GameCode));
        calls.Add("game/game-code", call => Describe(call.Field("game_code")));
        calls.Add("game/verify-transfer", call => Between(call, "game_code_enter", (device, typed) => Verify(call, device, typed)));
        calls.Add("game/profile-transfer", call => Between(call, "game_code_enter", (device, typed) => Transfer(call, device, typed)));
        calls.Add("game/profile-transfer-loose", call => Between(call, "student_id_enter", (device, typed) => Transfer(call, device, typed)));
    }

    /// <summary>The first player of a device asks for a login too, to get a card like any other.</summary>
    private Reply NewGuest(Call call) => AsNewcomer(call, () => call.Field("with_login") != ""
        ? FirstPlayer(call)
        : new JsonObject { ["student_id"] = players.CreateGuest().StudentId });

    private Reply AsNewcomer(Call call, Func<JsonNode> create) =>
        data.Do(() => tries.Allow(tries.OfGuests(call.Machine)) ? Reply.With(create()) : Reply.Refused(AccountRules.TooManyTries));

    private JsonObject FirstPlayer(Call call)
    {
        var earlier = players.ReleasePlayedDemo(call.Proof);
        // Somebody may have saved only the database of a lost folder. The children in it play on.
        var found = earlier is null && options.IsOwnersAlone ? players.LockedOutGuests() : [];
        var login = Profiles.Login(players.WithLogin(earlier ?? found.FirstOrDefault() ?? players.CreateGuest()), players);
        if (earlier is not null)
            login["has_played"] = "1";
        if (found.Count > 1)
            login["more_guests"] = new JsonArray([.. found.Skip(1).Select(guest => (JsonNode)guest.StudentId)]);
        return login;
    }

    /// <summary>
    /// Gives a guest's login, which is always the same. The sender has the long code and could claim the guest anyway. The
    /// login of a child with a family is told to the family alone.
    /// </summary>
    private Reply LoginOfGuest(Call call) => data.Do(() => players.ByStudentId(call.Field("student_id")) switch
    {
        null => Reply.Refused(AccountRules.UnknownPlayer),
        { IsGuest: false } => Reply.Refused(AccountRules.HasOwner),
        var guest => Reply.With(Profiles.Login(players.WithLogin(guest), players)),
    });

    /// <summary>The address that this form sends proves nothing and is not kept.</summary>
    private Reply NamedGuest(Call call) => Profiles.FlawOfName(call.Field("first_name")) is { } flaw ? Reply.Refused(flaw)
        : call.Field("last_name").Length > AccountRules.LongestName ? Reply.Refused(AccountRules.TooLong)
        : AsNewcomer(call, () => players.CreateGuest(
            firstName: call.Field("first_name").Trim(),
            initial: StringInfo.GetNextTextElement(call.Field("last_name").Trim())).StudentId);

    private Reply Describe(string code) => data.Do(() =>
    {
        if (players.ByStudentId(code) is not { } player)
            return Reply.Refused(AccountRules.UnknownPlayer);
        var (first, second) = Nicknames.Of(player);
        return Reply.With(new JsonObject
        {
            ["student_id"] = player.StudentId,
            ["first_name"] = player.FirstName,
            ["last_name"] = player.Initial,
            ["grade"] = player.Grade,
            ["total_star"] = progress.Stars(player).ToString(),
            ["nick_name1"] = first,
            ["nick_name2"] = second,
            ["avatar_id"] = player.Avatar == Player.NoAvatar ? "" : player.Avatar.ToString(),
        });
    });

    /// <summary>
    /// Answers a call about two players: the device's own, null if it has none yet, and the one whose code was typed.
    /// </summary>
    private Reply Between(Call call, string field, Func<Player?, Player, Reply> answer) =>
        data.Do(() => players.ByStudentId(call.Field(field)) is { } typed ? answer(players.Find(call.GameCode), typed) : UnknownCode);

    private Reply Verify(Call call, Player? device, Player typed)
    {
        var hasSomething = device is { IsGuest: true } && device.Id != typed.Id && GivenTo(device) == null && progress.HasResults(device);
        return Reply.With(new JsonObject
        {
            ["device_game_code"] = Code(call.GameCode),
            ["enter_game_code"] = Code(typed.StudentId),
            ["status"] = new JsonObject
            {
                ["profile_transfer"] = hasSomething ? "1" : "0",
                ["action"] = !hasSomething ? "n/a" : progress.HasResults(typed) ? "warning" : "new+claim",
            },
        });
    }

    private Reply Transfer(Call call, Player? device, Player typed)
    {
        if (device is not { IsGuest: true } || device.Id == typed.Id)
            return Reply.Refused("only a guest's stars can be moved to another player");
        if (!players.IsProvenBy(device, call.GameCode, call.Proof))
            return Reply.Refused(AccountRules.UnknownPlayer);
        if (GivenTo(device) is { } taker)
            return taker == typed.Id ? Reply.Done : Reply.Refused("these stars were moved already");
        progress.Copy(device, typed);
        rewards.CopyNotes(device, typed);
        data.Run($"update player set coins = max(coins, {device.Coins}), play_time = max(play_time, {device.PlayTime}) where id = {typed.Id}");
        data.Run($"update player set given_to = {typed.Id} where id = {device.Id}");
        return Reply.Done;
    }

    private string? GivenTo(Player guest) =>
        data.First($"select given_to from player where id = {guest.Id} and given_to is not null", row => row.GetString(0));

    private static JsonObject Code(string code) =>
        new(CodeFields.Select(field => KeyValuePair.Create(field, (JsonNode?)(field == "code" ? code : ""))));
}
