using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Startup;

public class ProgressBarTests
{
    [Fact]
    public void The_bar_is_full_only_at_the_end_and_its_box_never_keeps_its_colour()
    {
        using var stage = new PlayStage().Open("Test.Shore");
        var bar = Templates.Make<LoadingProgressBar>("Prefabs/LoadingProgressBar", stage.Find("UI Root"))!;
        bar.SetProgress(0.999f);
        Assert.True(stage.Shows("99% to complete") && bar.progressBarSprite.Width < bar.progressBarFullWidth);
        bar.SetProgress(1);
        Assert.True(stage.Shows("100% to complete") && bar.progressBarSprite.Width == bar.progressBarFullWidth);

        for (var loop = 0; loop < 40; loop++)
        {
            var before = bar.screenTwoSprite.Color;
            bar.OnAnimationStarted();
            Assert.Equal(before, bar.screenOneSprite.Color);
            Assert.NotEqual(before, bar.screenTwoSprite.Color);
        }
    }
}
