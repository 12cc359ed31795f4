using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Startup;

/// <summary>Asks for a frame rate, for all scenes that follow. The engine counts every duration in sixtieths, so it grants no other.</summary>
public sealed class FPS60_Controller : Behaviour
{
    public int targetFrameRate = 60;

    protected override void OnCreated()
    {
        SceneLoader.KeepAcrossScenes(Object);
        if (targetFrameRate != GameClock.Frames(1))
            GameLog.Warning($"{targetFrameRate} frames a second were asked for; the game runs at {GameClock.Frames(1)}.");
    }
}

/// <summary>For developers: two small buttons that turn the screen.</summary>
public sealed class ScreenRotation : Behaviour
{
    protected override void Start() => Templates.Make("Prefabs/ScreenRotation", Finder.First<InterfaceRoot>()?.Object);
}

[Template("Prefabs/ScreenRotation")]
[Meant("too small for a finger, 50", "for a developer's mouse")]
sealed class ScreenRotationTemplate : ScreenDesign
{
    protected override void Build()
    {
        Here.Add<Panel>().Depth = Game.Core.GameSetup.UI_PANEL_DEPTH_OF_ALL_BLOCKER;
        Turn("Landscape", 70, 3413);
        Turn("Portrait", 270, 1080);
    }

    private void Turn(string name, int fromTop, int stageWidth)
    {
        var button = Button(name, 0, 0, Look.Rectangle(50, 30)).Calls(() => RunningGame.Current.TurnStage(stageWidth, 1920));
        var anchor = button.Object.Add<Anchor>();
        anchor.Left.Set(Here.Parent, 0, 10);
        anchor.Top.Set(Here.Parent, 1, -fromTop);
        using (Inside(button))
            Label("label", name, 0, 0, Letters.Body with { Size = 9 });
    }
}

/// <summary>For developers: tells in each frame how fast the game's clock runs.</summary>
public sealed class MonitorTimeScale : Behaviour
{
    protected override void Update() => GameLog.Debug($"time is :{GameClock.Scale}");
}
