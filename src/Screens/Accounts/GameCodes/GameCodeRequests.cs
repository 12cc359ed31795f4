using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>What the screens ask that know a player by a game code alone.</summary>
static class GameCodeRequests
{
    /// <summary>Seconds that PLAY waits at most for the answer to a check.</summary>
    public const float Patience = 10;

    private static string Current => UserProfileManager.GetCurrentLoggedInGameCode();

    public static AccountRequest<JsonResponse_Announcement> Announcement() => new(
        "announcement/latest/" + Uri.EscapeDataString(TolvikGameUtility.GetSelectedLanguageCode()),
        new() { [HEADER_HTTP_METHOD_OVERRIDE] = HEADER_REQUEST_METHOD_GET }) { TimeOut = Patience };

    public static AccountRequest<ServerResponse> Version() => new("game/version/" + GameUtilTolv.GetDeviceName(), []) { TimeOut = Patience };

    public static AccountRequest<JsonResponseGenerateXGameCode> VersionedGuest(string path) =>
        StudentRequests.NewGuest(withLogin: false) with { Path = path + GameUtilTolv.ApiVersion };

    public static AccountRequest<ServerResponse> Check() =>
        new("game/check-student-id", PostedAs(Current), new() { ["Header"] = Current }) { TimeOut = Patience };

    public static AccountRequest<JsonResponseMultipleProfileCheckGameCode> Profile(string code) =>
        new("game/student-id", PostedAs(code), new() { ["Dummy"] = Current }) { TimeOut = Patience };

    public static AccountRequest<JsonResponseVerifyGameCode> Verify(string typed) => ToTyped<JsonResponseVerifyGameCode>("game/verify-transfer", typed);

    public static AccountRequest<JsonResponseProfileTransfer> Transfer(string typed) =>
        ToTyped<JsonResponseProfileTransfer>("game/profile-transfer" + GameUtilTolv.ApiVersion, typed);

    public static AccountRequest<JsonResponseProfileTransfer> LooseTransfer(string from, string to) =>
        new("game/profile-transfer-loose", PostedAs(from), new() { ["student_id_enter"] = to });

    public static AccountRequest<JsonResponseSignUpGet> SignUp(string path, string email, string name, string password, bool isParent) =>
        new(path, PostedAs(Current), new()
        {
            ["email"] = email, ["name"] = name, ["password"] = password, ["device"] = GameUtilTolv.GetDeviceName(),
            ["register_from"] = "app", ["role"] = isParent ? "parent" : "teacher",
        });

    /// <summary>Puts the player of a reply at the end of the device's list. False, and nothing changes, where it names nobody.</summary>
    public static bool KeepProfile(this Answer<JsonResponseMultipleProfileCheckGameCode> answer)
    {
        if (answer is not { Succeeded: true, Reply.data: { student_id: { Length: > 0 } code } player })
            return false;
        GameUtilTolv.addOnePlayerProfile(
            code, player.first_name ?? "", player.last_name ?? "", player.grade ?? "", player.total_star ?? "",
            player.nick_name1 ?? "", player.nick_name2 ?? "", player.avatar_id is { Length: > 0 } avatar ? avatar : Avatars.Blank);
        Engine.StoredSettings.Commit();
        return true;
    }

    public static string? NewCode(this Answer<JsonResponseGenerateXGameCode> answer) =>
        answer is { Succeeded: true, Reply.data.student_id: { Length: > 0 } code } ? code : null;

    /// <summary>Makes a code the player's. The menus load nothing until somebody is signed in.</summary>
    public static void PlayAs(string code)
    {
        UserProfileManager.SetCurrentLoggedInGameCode(code);
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
        LoginNews.Guests.Add(code);
        Engine.StoredSettings.Commit();
    }

    private static AccountRequest<T> ToTyped<T>(string path, string typed) where T : ServerResponse, new() =>
        new(path, PostedAs(Current), new() { ["game_code_enter"] = typed });

    private static Dictionary<string, string> PostedAs(string code) => new(GameUtilTolv.Identity(code));
}
