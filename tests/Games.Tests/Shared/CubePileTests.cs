using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class CubePileTests() : PieceTests("CubePile")
{
    [Fact]
    public void A_finger_turns_what_it_touches_and_the_pile_rests_before_it_turns_by_itself()
    {
        var pile = The<CubePile>("tower");
        pile.Show(CubePile.Box(3, 3, 3));
        pile.pivot.LocalAngles = default;
        var front = pile.Cubes[new(1, 1, 0)].Object;
        Hand.Press(pile.Object).MoveTo(On(pile, 100, 0));
        Assert.True(front.MiddleOnStage.X > pile.Object.MiddleOnStage.X + 60);
        Hand.MoveTo(On(pile, 100, 100)).Release();
        Assert.True(front.MiddleOnStage.Y > pile.Object.MiddleOnStage.Y + 30);
        var turned = pile.pivot.LocalAngles;
        Stage.Seconds(3.5f);
        Assert.Equal(turned, pile.pivot.LocalAngles);
        Stage.Seconds(1.5f);
        Assert.NotEqual(turned, pile.pivot.LocalAngles);
        StandsStillInAPause();
    }

    [Theory]
    [InlineData(6, 6, 6, 152)]
    [InlineData(1, 1, 9, 9)]
    [InlineData(2, 3, 4, 24)]
    public void Only_cubes_that_can_be_seen_have_a_picture(int width, int height, int length, int seen)
    {
        var pile = The<CubePile>("tower");
        pile.Show(CubePile.Box(width, height, length));
        Assert.Equal(seen, pile.Cubes.Count);
        // The farthest corner, however it is turned.
        Assert.InRange(pile.Cubes.Keys.Max(cell => pile.Cubes[cell].Object.LocalPosition.Length()), 0, pile.room / 2);
    }
}
