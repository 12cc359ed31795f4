namespace Tolvik.Desktop.Tests;

public class FramePacerTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(75)]
    [InlineData(144)]
    public void A_second_has_sixty_frames_on_any_display(int refreshes)
    {
        var pacer = new FramePacer { RefreshRate = refreshes };
        Assert.InRange(Enumerable.Range(1, refreshes * 10).Sum(refresh => pacer.Due(refresh / (double)refreshes)), 599, 601);
    }

    [Theory]
    [InlineData(59.2)]
    [InlineData(60.8)]
    public void At_about_sixty_each_refresh_is_one_frame_though_the_clock_trembles(double refreshes)
    {
        var (pacer, dice) = (new FramePacer { RefreshRate = (int)Math.Round(refreshes) }, new Random(1));
        Assert.All(Enumerable.Range(1, 3000), refresh => Assert.Equal(1, pacer.Due(refresh / refreshes + dice.NextDouble() * 0.001)));
    }

    [Fact]
    public void After_a_stall_the_game_does_not_race()
    {
        var pacer = new FramePacer();
        Assert.Equal((6, true), (pacer.Due(5), pacer.HasStalled));
        Assert.Equal((1, false), (pacer.Due(5 + FramePacer.Frame), pacer.HasStalled));
    }
}
