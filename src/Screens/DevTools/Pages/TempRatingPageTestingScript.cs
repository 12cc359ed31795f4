/*
 * Tries out the rate-us card without playing. The scene fills the test's two fields, which its
 * Start and Update need; Start compares versions once, and then each frame gives the card its
 * chance to appear and writes its state.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Pages;

[Tool("Tool.Rating", "Rate-us card", "The third result brings the card; reset it to a first start")]
sealed class RatingScene : ToolScene
{
    protected override void BuildTrial()
    {
        Image("star", "star", 0, 320, 480);
        var test = Part<TempRatingPageTestingScript>("test");
        test.state = Text("state", "", 0, -80, Letters.Light with { Size = 56 }, 900, 180);
        test.RatingPageScript = RatingRequest("rating", 20);
        Control("One more result", RatingPageScript.AddRatingPageCounter, Look.Go);
        Control("Show it now", test.RatingPageScript.DirectSpawnRatingPage);
        Control("First start", test.ResetPref, Look.Red);
    }
}

/// <summary>Asks in each frame whether the card's time has come.</summary>
sealed class TempRatingPageTestingScript : Behaviour
{
    public RatingPageScript RatingPageScript;
    public Label state;

    /// <summary>
    /// Deletes the stored keys instead of writing first values. The version check isn't repeated,
    /// since this class makes it in Start only.
    /// </summary>
    public void ResetPref()
    {
        foreach (var key in (string[])["DisableNotification", "SpawnSequence", "FirstTimeInstall", "CurrentVersion"])
            StoredSettings.Delete(key);
    }

    protected override void Start() => RatingPageScript.VersionCompare();

    protected override void Update()
    {
        RatingPageScript.SpawnRatingPage();
        state.Text = RatingPageScript.Describe();
    }
}
