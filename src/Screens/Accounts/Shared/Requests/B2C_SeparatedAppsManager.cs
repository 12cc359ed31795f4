using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>Who uses the single-grade edition: the parent by an access token, the child by the card that was picked.</summary>
public static class B2C_SeparatedAppsManager
{
    public const string LOGIN_ACCESS_TOKEN_KEY_NAME = "LoginAccessToken";

    private static readonly Shared<ParentProfileResponse_Data_Profile?> Selected = new(() => null);

    /// <summary>The child who was picked. It is forgotten when the program ends; the stored game code still tells who plays.</summary>
    public static ParentProfileResponse_Data_Profile? currentSelectedProfile => Selected.Value;

    public static void SaveLoginAccessToken(string accessToken) => KeptText.Secret(LOGIN_ACCESS_TOKEN_KEY_NAME).Set(accessToken);

    public static void SetCurrentSelectedProfile(ParentProfileResponse_Data_Profile? profile)
    {
        Selected.Value = profile;
        UserProfileManager.SetCurrentLoggedInGameCode(GetCurrentSelectedProfileID());
    }

    public static ParentProfileResponse_Data_Profile? GetCurrentSelectedProfile() => currentSelectedProfile;

    public static Dictionary<string, string> GetApiRequestHeadersWithCurrentAuthorization(RequestMethodType requestMethod) =>
        new(GetHeaders(requestMethod)) { ["Authorization"] = GetCurrentAuthorization() };

    public static Dictionary<string, string> GetApiRequestHeadersWithCurrentAuthorizationAndToken(RequestMethodType requestMethod) =>
        new([.. GetApiRequestHeadersWithCurrentAuthorization(requestMethod), .. Token]);

    public static Dictionary<string, string> GetApiRequestHeadersWithCurrentToken(RequestMethodType requestMethod) => new([.. GetHeaders(requestMethod), .. Token]);

    private static Dictionary<string, string> Token => GameUtilTolv.Identity(GetCurrentSelectedProfileID(), "X-token");

    private static string GetCurrentAuthorization() =>
        KeptText.Secret(LOGIN_ACCESS_TOKEN_KEY_NAME) is { IsSet: true } token ? "Bearer " + token.Value : "";

    private static string GetCurrentSelectedProfileID() =>
        currentSelectedProfile is { } profile ? profile.id ?? "" : UserProfileManager.GetCurrentLoggedInGameCode();
}
