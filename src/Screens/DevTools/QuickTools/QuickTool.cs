using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.DevTools.QuickTools;

/// <summary>Clears what a device keeps.</summary>
sealed class QuickTool : Behaviour
{
    public const string SceneName = "QuickTool";

    public string exittingSceneName = "";

    /// <summary>Plain and enciphered ones. Cards, keys and waiting results have files of their own and stay.</summary>
    public static void DeleteAllSettings()
    {
        GameLog.Debug("Deleting all stored settings");
        GameSetup.OpenEncryptedStore();
        StoredSettings.DeleteAll();
        EncryptedStore.DeleteAll();
        StoredSettings.Commit();
        EncryptedStore.Commit();
        // As on a new device, where nobody has chosen one.
        Localiser.Language = GameSetting.DEFAULT_LANGUAGE_CODE;
    }

    public void DoStoredSettingsDeleteAll()
    {
        DeleteAllSettings();
        GameLog.Debug("All stored settings are deleted");
    }

    public void DoCleaningCache() => GameLog.Debug($"Cleaning the cache: {BundleCache.Clear()}");

    public void DoClearingErrorTrackingPendingData()
    {
        WWWProcessorManager.ClearErrorTrackingPendingData();
        GameLog.Debug("WWWProcessorManager.ClearErrorTrackingPendingData() is done!");
    }

    public void GoToQuickToolScene() => SceneLoader.Load(SceneName);

    public void ExitScene() => SceneLoader.Load(exittingSceneName);
}

/// <summary>Makes a profile that is given as text the selected one, and so the present player.</summary>
sealed class B2C_QuickTool : Behaviour
{
    public InputField inputForSettingCurrentSelectedProfile;

    public void ClickToSetCurrentSelectedProfile()
    {
        var text = inputForSettingCurrentSelectedProfile.Value;
        if (text == "")
            GameLog.Debug("The input field for the currently selected profile is empty!");
        else if (GameJson.ReadOrNull<ParentProfileResponse_Data_Profile>(text) is not { id.Length: > 0 } profile)
            GameLog.Debug("The JSON string for the currently selected profile is invalid!");
        else
        {
            B2C_SeparatedAppsManager.SetCurrentSelectedProfile(profile);
            GameLog.Debug("The currently selected profile is set.");
        }
    }
}

/// <summary>Adds made-up results to the real ones that wait for the service.</summary>
sealed class OfflineTestManager : Behaviour
{
    private const string Planet = "103";

    public Label lblData;

    protected override void Start() => read();

    public void addOne()
    {
        var waiting = PendingResults.All;
        var result = Make();
        // They lack the time played, by which the service tells two equal games of one day apart.
        while (waiting.Exists(other => other.hash == result.hash))
            result = Make();
        GameLog.Debug("serializedGameResult : " + result.game_result);
        PendingResults.Add(result);
        GameLog.Debug($"Waiting results: {waiting.Count + 1}");
    }

    public void read()
    {
        var text = Private.Shown(GameSetting.ReadPendingPost());
        GameLog.Debug("GameSetting.ReadPendingPost() : " + text);
        // Without blanks it would be one endless line.
        lblData.Text = string.IsNullOrWhiteSpace(text) ? "None" : text.Replace(",", ", ");
    }

    public void reset() => GameSetting.Reset();

    private static JsonOfflineResult Make() => JsonOfflineResult.Sign(Planet, GameJson.Write(new
    {
        score = $"{GameRandom.Range(200, 4000)}", status = "1", badges = new { speed = "0", accuracy = "1" },
        answers = new[] { new { question_id = "213007", answer = "wu", correct = "8" } },
    }));
}

/// <summary>A version label that shows who plays here while it is held.</summary>
sealed class ScriptVersionNumberGameCodeHack : Behaviour, IPressed
{
    public void OnPress(bool isPressed) => Object.Get<Label>().Text =
        isPressed ? "Your Student ID : " + StoredSettings.GetText(UserProfileManager.GameCodeKey) : GameSetting.GAMEVERSION;
}
