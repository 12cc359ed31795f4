/*
 * Asks the server for the user map when the game is online, and logs either the error or the
 * length of the answer, without keeping the text. The two static methods need no instance: they
 * set or clear the difficulty in ChosenDifficulty. The gallery scene only has to place the script,
 * since Start sends the request.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>Stands in the older menus: it asks for the user map as they did, and stores the level chosen there.</summary>
public sealed class SystemMenu_ver2_APIManagerScript : Behaviour
{
    /// <summary>
    /// Only in_diff is stored; the planet and the address go to the log.
    /// </summary>
    public static void SetSelectedPlanetDiff(string in_planetID, string in_diffURL, int in_diff)
    {
        GameLog.Debug($"User chooses planet {in_planetID} with DifficultyURL : {in_diffURL}");
        ChosenDifficulty.Choose(in_diff);
    }

    public static void ResetIsUserOwnSelectDifficulty()
    {
        GameLog.Debug("reset user own select difficulty");
        ChosenDifficulty.ChooseNone();
    }

    protected override void Start()
    {
        if (GameSetting.isOnline)
            StartRoutine(RunAsking());
        else
            GameLog.Debug("no internet link to local data");
    }

    private static IEnumerator<Wait> RunAsking()
    {
        var request = WebRequest.Get(GameSetting.DOMAIN_NAME + "game/user-map", GameUtilTolv.Identity(GameSetting.GetGameCode(), "X-game-code"));
        // The routine rests here until the request is over; Error and Text are read only
        // afterwards.
        yield return request;
        GameLog.Debug(request.Error is { } error ? "WWW Error: " + error : $"A user map of {request.Text.Length} letters has come");
    }
}

[Scene("Gallery.OlderMenuScript")]
sealed class OlderMenuScriptGallery : ScreenDesign
{
    protected override void Build()
    {
        Backdrop();
        Part<SystemMenu_ver2_APIManagerScript>("script");
        Text("note", "The log tells what came of the request", 0, 0, Letters.Light);
        IconButton("back", -440, 850, Icon.Back).Calls(() => SceneTransition.Instance.LoadScene(GameSetting.SCENE_OF_PLANET_SELECTION_MENU));
    }
}
