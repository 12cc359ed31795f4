using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>Greets a child's first visit.</summary>
public sealed class SpaceshipIntroduction : Behaviour
{
    public const string Path = "Prefabs/CoinRewardSystemIntro";

    [NotCopied] public Spaceship? spaceshipRef;

    public void ClickToClose()
    {
        spaceshipRef?.OnIntroductionPanelClosed();
        Object.Destroy();
    }
}

[Template(SpaceshipIntroduction.Path)]
sealed class SpaceshipIntroductionTemplate : ScreenDesign
{
    protected override void Build()
    {
        Here.Add<Panel>().Depth = SpaceshipScene.BoardDepth;
        var introduction = Here.Add<SpaceshipIntroduction>();
        Veil();
        using var _ = Inside(Sheet("sheet", 0, -40, 940, 1320));
        Badge("badge", "rocket", 660);
        Spoken(Text("title", "Your spaceship", 0, 470, Letters.Heading with { Size = 84 }, 800));
        Step(270, Resources.Picture("coin"), "Play games to earn coins.");
        Step(30, ShipArt.Wheel(180), "Turn a wheel to open a floor.");
        Step(-210, ShipItems.All[0].Picture(200), "Win friends and things to fill it!");
        Button("OK", 0, -480, Look.Go, "OK", 440, 170).Calls(introduction.ClickToClose);
    }

    private void Step(float y, Picture? picture, string text)
    {
        Sprite("picture", picture, -290, y, 190);
        Text("step", text, 120, y, Letters.Heading with { Size = 56 }, 560, 180);
    }
}
