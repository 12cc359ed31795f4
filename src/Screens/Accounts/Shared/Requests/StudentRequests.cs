using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;
using static Tolvik.Game.Core.WWWProcessor.RequestMethodType;

namespace Tolvik.Screens.Accounts;

/// <summary>A child as a form describes one.</summary>
/// <param name="Grade">"K" or a number, whatever the language.</param>
public sealed record ChildDetails(string FirstName, string Initial, string Grade, string Age)
{
    internal Dictionary<string, string> Fields => new() { ["first_name"] = FirstName, ["initial"] = Initial, ["grade"] = Grade, ["age"] = Age };
}

/// <summary>What the login screens ask about a child.</summary>
public static class StudentRequests
{
    /// <param name="lookOnly">No child is about to play, so the chest of the day stays shut.</param>
    public static AccountRequest<JsonResponse_StudentLogin> SignIn(string username, string password, bool lookOnly = false)
    {
        Dictionary<string, string> form = new() { ["username"] = username, ["password"] = password, ["app_version"] = GameSetting.GAMEVERSION };
        if (lookOnly)
            form["look_only"] = "1";
        var headers = GetHeaders(POST);
        // Names the device, so that somebody who guesses this child's password on another one doesn't lock this one out.
        if (UserProfileManager.KeptProofOf(username) is { } proof)
            headers[UserProfileManager.ProofHeader] = proof;
        return new("auth/students/sign-in", headers, form);
    }

    public static AccountRequest<JsonResponse_ParentListOfStudent> QuickSignUp(
        bool isHomePlayer, string emailOrClassCode, ChildDetails child, string country, string number) =>
        new("students/create/app-only", GetHeaders(POST), new(
        [
            new(isHomePlayer ? "parent_email" : "class_code", emailOrClassCode),
            .. child.Fields,
            new("country", country),
            new("device_name", GameUtilTolv.GetDeviceName()),
            new(AccountRules.SignUpNumber, number),
        ])) { StandsInLine = true };

    /// <param name="withLogin">For the first player of a device, who gets a card.</param>
    public static AccountRequest<JsonResponseGenerateXGameCode> NewGuest(bool withLogin)
    {
        Dictionary<string, string> form = new() { ["device_Id"] = Engine.Device.UniqueId };
        Dictionary<string, string> headers = [];
        // A child may have played here under the development game code, and is then the first player.
        if (withLogin)
            (form["with_login"], headers[UserProfileManager.ProofHeader]) = ("1", GameSetting.DEV_GAMECODE);
        return new("game/student-id/anonymous", headers, form);
    }

    public static AccountRequest<JsonResponseGenerateXGameCode> LoginOfGuest(string longCode) =>
        new("game/student-id/login", GetHeaders(POST), new() { ["student_id"] = longCode });

    /// <param name="userId">The profile's <c>user_id</c>.</param>
    public static AccountRequest<JsonResponse_ParentListOfStudent> Fetch(string id, string userId) =>
        new("students/" + Uri.EscapeDataString(id), GetHeaders(GET).As(userId), new() { ["options"] = "object" });

    /// <inheritdoc cref="Fetch"/>
    public static AccountRequest<JsonResponse_ParentListOfStudent> Edit(string id, string userId, string username, string password, ChildDetails child) =>
        new($"students/{Uri.EscapeDataString(id)}/edit", WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(PUT).As(userId), new()
        {
            ["username"] = username, ["password"] = password, ["first_name"] = child.FirstName, ["initial"] = child.Initial, ["grade"] = child.Grade,
        });

    public static AccountRequest<JsonResponse_GeneralMessage> Migrate(string profileId) => Migration("profile_id", profileId);

    internal static AccountRequest<JsonResponse_GeneralMessage> Migration(string field, string id) =>
        new("migrate-database-v2", WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(POST), new() { [field] = id })
        {
            IsUnversioned = true,
        };

    internal static Dictionary<string, string> As(this Dictionary<string, string> headers, string userId) => new(headers) { ["X-user-id"] = userId };
}
