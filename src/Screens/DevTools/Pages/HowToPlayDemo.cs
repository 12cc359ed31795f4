/*
 * Speaks a task when its shape is tapped: the scene registers the spoken lines with a voice and
 * makes a button for each, while HowToPlayDemo starts the loading.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Pages;

[Tool("Tool.HowToPlay", "Voices are loaded", "Tap a shape: what is to be done with it is spoken")]
sealed class HowToPlayScene : ToolScene
{
    protected override void BuildTrial()
    {
        (string Line, Picture Shape)[] tasks =
        [
            ("MakeACircle", Look.Circle(270)), ("MakeASquare", Look.Rectangle(260, 260)),
            ("MakeATriangle", Look.Triangle(300, 260)), ("MakeAHexagon", Look.Polygon(6, 290)),
        ];
        var voice = Voice("teacher", tasks.Select(static task => task.Line));
        Part<HowToPlayDemo>("demo");
        // Two columns at -250 and 250, with rows at 390 and -140. Each button plays the same
        // string that was registered above.
        foreach (var (i, (line, shape)) in tasks.Index())
            using (Inside(Button(line, i % 2 * 500 - 250, 390 - i / 2 * 530, Look.Tile(i).Up(450, 450)).Calls(() => voice.PlayVoiceOverByContext(line))))
                Sprite("shape", shape, 0, 10);
    }
}

/// <summary>Loads the voices of its scene.</summary>
sealed class HowToPlayDemo : Behaviour
{
    protected override void Start() => VoiceOverAssetBundleManager.Instance!.Initialize();
}
