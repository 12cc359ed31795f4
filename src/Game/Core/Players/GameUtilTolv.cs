using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Language, identity and signing, as the service wants them.</summary>
public static partial class GameUtilTolv
{
    internal const string SelectedLanguageKey = "selectedLanguage";
    internal const string LanguageIsGuessedKey = "LanguageIsGuessed";

    public static string ApiVersion => "?version=1.0";
    public static string SceneConfirmationCode => GameSetting.SCENE_OF_PLAYER_LOGIN;
    public static string SceneSystemMenu => GameSetting.SceneOfMenu;
    public static string SceneAvatar => GameSetting.SCENE_OF_AVATAR_SELECTION;

    /// <summary>The first digit of the system's version; −1 on any other system.</summary>
    public static int iOSVersion => SystemVersion("iPhone OS ");

    /// <inheritdoc cref="iOSVersion"/>
    public static int AndroidVersion => SystemVersion("Android OS ");

    /// <summary>The language chosen last on this device; English where none was, or where it is no longer offered.</summary>
    public static string GetSelectedLanguageCode()
    {
        if (Localiser.Language == "")
            Localiser.Language = StoredSettings.GetText(SelectedLanguageKey) is var stored && Localiser.Has(stored) ? stored : GameSetting.DEFAULT_LANGUAGE_CODE;
        return Localiser.Language;
    }

    /// <summary>A language that isn't offered is ignored.</summary>
    public static void SetSelectedLanguageCode(string languageCode)
    {
        if (!Localiser.Has(languageCode))
            return;
        Localiser.Language = languageCode;
        StoredSettings.SetText(SelectedLanguageKey, languageCode);
        StoredSettings.Delete(LanguageIsGuessedKey);
    }

    /// <summary>For when nobody has chosen: it takes the place of an earlier guess, never of a choice.</summary>
    public static void GuessLanguage(string languageCode)
    {
        if (StoredSettings.GetText(SelectedLanguageKey) != "" && !StoredSettings.Has(LanguageIsGuessedKey))
            return;
        SetSelectedLanguageCode(languageCode);
        StoredSettings.SetInt(LanguageIsGuessedKey, 1);
    }

    /// <summary>The name that a language's voice-over pack goes by.</summary>
    public static string GetPackLanguageCode(string languageCode) => languageCode switch
    {
        GameSetup.LANGUAGE_CODE_OF_ENGLISH_US => "us",
        GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE => "cn",
        _ => languageCode,
    };

    /// <summary>Where the version of a language's voice-over pack is stored.</summary>
    public static string GetVoiceOverPackKeyName(string languageCode) => "VoiceOverPack_" + GetPackLanguageCode(languageCode);

    /// <summary>The header that names the player.</summary>
    public static string GetApiHeaderXGameCodeKey() => "X-username";

    /// <summary>The headers of a call that only says whose it is: the present player's, unless another is named.</summary>
    /// <param name="header">Some screens name the player under another one.</param>
    public static Dictionary<string, string> Identity(string? gameCode = null, string header = "X-username")
    {
        gameCode ??= UserProfileManager.GetCurrentLoggedInGameCode();
        Dictionary<string, string> headers = new() { [header] = gameCode };
        if (UserProfileManager.ProofOf(gameCode) is { } proof)
            headers[UserProfileManager.ProofHeader] = proof;
        return headers;
    }

    /// <summary>The service knows no other device.</summary>
    public static string GetDeviceName() => "android";

    /// <summary>Signs a result together with its <c>random</c> text.</summary>
    public static string GetPostResultHash(string resultDataJsonString, string randomString) =>
        toSha1.Sha1Sum(resultDataJsonString + randomString + GameSetting.SECRET_KEY);

    public static string GetPostResultRandom() => GameClock.UtcNow.ToString(CultureInfo.InvariantCulture);

    private static int SystemVersion(string system) =>
        Engine.Device.SystemText is var text && text.StartsWith(system, StringComparison.Ordinal)
        && int.TryParse(text.AsSpan(system.Length, Math.Min(1, text.Length - system.Length)), CultureInfo.InvariantCulture, out var version) ? version : -1;
}

public static class toSha1
{
    /// <summary>SHA-1 in lowercase hexadecimal digits.</summary>
    public static string Sha1Sum(string text) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(text)));
}
