using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Tests.Framework;

public sealed class UnlockTests : IDisposable
{
    private readonly GameFrame frame = new();

    public void Dispose() => frame.Dispose();

    private bool[] Open(bool online)
    {
        frame.Stage.Game.Enter();
        Network.Pretend(online);
        frame.Stage.Open("Gallery.BonusMenu").Frames(2);
        return Signs;
    }

    /// <summary>The system, its lock, its way in, and the gift.</summary>
    private bool[] Signs => [.. new[] { "bonus", "lock", "open", "gift icon" }.Select(name => Finder.Named(name) is not null)];

    [Fact]
    public void Sharing_behind_the_parental_gate_opens_the_bonus_games_for_good()
    {
        Assert.Equal([false, false, false, false], Open(online: false));
        Assert.Equal([true, true, false, true], Open(online: true));
        var stage = frame.Stage;
        stage.Tap("gift icon").Seconds(0.5f).Tap("cancel").Seconds(0.5f);
        Assert.Equal([true, true, false, true], Signs);

        stage.Tap("gift icon").Seconds(0.5f).Tap("share button").Seconds(0.5f);
        Assert.Equal([true, true, false, false], Signs);
        stage.Find<InputField>().Value = stage.Find<ParentalGateManager>().correctAns;
        stage.Tap("Confirm").Seconds(0.5f);
        Assert.Contains(stage.Game.LogEntries, entry => entry.Text.Contains("fall in love with Math", StringComparison.Ordinal));
        Assert.Equal([true, false, true, false], Signs);
        Assert.True(stage.Shows("Tap to open!") && !stage.Shows("NOT NOW"));
        Assert.Equal([true, false, true, false], Open(online: false));
    }

    [Fact]
    public void The_gift_box_opens_them_too()
    {
        Open(online: true);
        var unlock = frame.Stage.Find<UnlockNewGameScript>();
        unlock.OnClickGiftIconButton();
        unlock.GoToOpenGiftPanel();
        frame.Stage.Seconds(0.5f).Tap("box").Seconds(1.5f).Tap("go on").Seconds(0.5f);
        Assert.Equal([true, false, true, false], Signs);
        Assert.True(Finder.Named("systems") is not null && !unlock.unlockToShareParentPanel.Active);
    }
}
