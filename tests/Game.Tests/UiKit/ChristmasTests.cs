using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

public sealed class ChristmasTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Gallery.Christmas");

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("", false)]
    [InlineData("Closed, Gate/Sheet/Close", false)]
    [InlineData("Closed, sum, Share card/Close", false)]
    [InlineData("Closed, sum, Share card/Share", false)]
    [InlineData("Closed, sum, Share card/Share, Gift panel/Gift", false)]
    [InlineData("Closed, sum, Share card/Share, Gift panel/Gift, Continue", true)]
    public void Christmas_comes_to_those_who_share_and_open_their_gift(string steps, bool comes)
    {
        var theme = stage.Find<ChristmasSetting>();
        var menu = theme.outlineScrollViewObject = new SceneObject("menu");
        foreach (var step in steps.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            Do(step);

        Assert.Equal(comes ? 1 : 0, StoredSettings.GetInt("dataIsSharedForChristmas"));
        Assert.Equal(!steps.Contains("Share card/Share") || comes, menu.Active);
        stage.Open("Gallery.Christmas").Seconds(8);
        Assert.Equal((comes, comes), (Finder.First<SnowMovement>() is not null, Finder.Named("Sleigh") is not null));
        Assert.Equal(!comes, Finder.Named("Closed") is not null);
    }

    [Fact]
    public void Snow_that_is_switched_off_stays_away()
    {
        var theme = stage.Find<ChristmasSetting>();
        theme.SetIsShared();
        Assert.Equal(12, stage.Seconds(1).Game is null ? 0 : Finder.All<SnowMovement>().Count());
        theme.ResetIsShared();
        theme.christmasThemePanel!.Show();
        stage.Seconds(8);
        Assert.Empty(Finder.All<SnowMovement>());
    }

    private void Do(string step)
    {
        var top = stage.Find<ChristmasSetting>().Object;
        if (step == "sum")
        {
            var gate = stage.Find<ParentalGateManager>();
            gate.inputVanswer.Value = gate.correctAns;
            step = "Confirm";
        }
        stage.Tap(top.AllInChildren<Button>().Last(button => button.Object.ToString().EndsWith("/" + step, StringComparison.Ordinal)).Object).Seconds(2);
    }
}
