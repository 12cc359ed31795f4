using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class TellingTests() : PieceTests("Counting")
{
    [Fact]
    public void The_first_thing_is_told_before_the_next_frame_is_drawn_and_the_others_follow_evenly()
    {
        var told = new List<int>();
        The<Tally>("tally").OneByOne([1, 2, 3], 0.6f, told.Add);
        Assert.Equal([1], told);
        Stage.Seconds(0.3f);
        Assert.Equal([1, 2], told);
        Stage.Seconds(0.2f);
        Assert.Equal([1, 2, 3], told);
    }
}
