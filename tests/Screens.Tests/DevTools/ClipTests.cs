using Tolvik.Screens.DevTools.Audio;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public class ClipTests
{
    [Theory]
    [InlineData(0.25f, 0.75f, 0.5f)]
    [InlineData(0.75f, 9, 0.25f)]
    [InlineData(-1, 0.5f, 0.5f)]
    [InlineData(0.5f, 0.25f, 0)]
    public void A_piece_of_a_two_channel_clip_plays_at_its_own_speed(float start, float stop, float length)
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        short[] both = [.. Enumerable.Range(0, 1000).SelectMany(static i => new[] { (short)(i * 20), (short)(i * 10) })];
        var piece = AudioTesting.MakeSubclip(new("both", 1, () => new(both, 1000, 2)), start, stop);
        var first = (int)(Math.Max(0, start) * 1000);
        Assert.Equal(length, piece.Length);
        Assert.Equal(Enumerable.Range(first, (int)(length * 1000)).Select(static i => (short)(i * 15)), piece.Samples!.Data);
    }
}
