using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class BeltTests() : PieceTests("Belt")
{
    private Belt Belt => The<Belt>("belt");

    private float XOf(string name) => Stage.Find(name).X;

    [Theory]
    [InlineData(1700)]
    [InlineData(-1700)]
    public void Things_come_round_again_with_their_gaps_and_far_layers_go_their_share(float speed)
    {
        var (apple, sushi, bee, left) = (XOf("apple"), XOf("sushi"), XOf("bee"), 0);
        Belt.Left.Add(_ => left++);
        Belt.MoveBy(MathF.CopySign(3000, speed), speed);
        Stage.Until(() => !Belt.IsMoving);
        Assert.Equal(apple, XOf("apple"), 0.1f);
        Assert.Equal(sushi, XOf("sushi"), 0.1f);
        Assert.Equal(10, left);
        Assert.Equal(0, MathF.IEEERemainder(XOf("bee") - bee - MathF.CopySign(1200, speed), 1500), 0.1f);
    }

    [Fact]
    public void It_brings_a_thing_exactly_to_its_place_and_is_still_and_silent_there_and_in_a_pause()
    {
        Assert.True(Belt.hum.IsPlaying);
        Belt.Bring(Stage.Find("apple"), 333, 900);
        Stage.Frames(3);
        StandsStillInAPause();
        Assert.False(Belt.hum.IsPlaying);
        Stage.Seconds(2);
        Assert.Equal(333, XOf("apple"), 0.01f);
        Assert.False(Belt.hum.IsPlaying);
    }

    [Fact]
    public void It_slows_down_over_the_time_given()
    {
        var before = XOf("apple");
        Belt.Stop(seconds: 1);
        Stage.Seconds(0.9f);
        Assert.True(Belt.IsMoving);
        Stage.Seconds(0.2f);
        Assert.False(Belt.IsMoving);
        Assert.Equal(before - 120, XOf("apple"), 3f);
    }

    [Fact]
    public void What_a_finger_holds_waits_and_rides_on_when_it_is_let_go()
    {
        Hand.Catch(Stage.Find("sushi"));
        var caught = XOf("sushi");
        Stage.Seconds(1);
        Assert.Equal(caught, XOf("sushi"));
        Hand.Release().Seconds(0.5f);
        Assert.True(XOf("sushi") < caught - 100);
    }

    [Fact]
    public void Without_wrapping_each_thing_leaves_once_also_when_others_vanish_meanwhile()
    {
        var left = new List<string>();
        Belt.wraps = false;
        Belt.Left.Add(thing =>
        {
            left.Add(thing.Name);
            thing.Destroy();
        });
        Stage.Find("doughnut").Destroy();
        Stage.Seconds(8);
        Assert.Equal(["cupcake", "apple", "onigiri", "sushi"], left);
        Assert.Empty(Belt.cargo);
    }

    [Fact]
    public void A_stepping_layer_jumps_back_at_its_end_and_drops_what_it_overshot()
    {
        var layer = Belt.Object.Add(new parallax { minimumXpos = -100, maximimXpos = 500, speed = 1, boostspeed = 70, boost = true });
        layer.Object.LocalPosition = new(0, 30, 5);
        layer.moveL = true;
        Stage.Until(() => XOf("belt") > 0);
        Assert.Equal(new(500, 30, 0), layer.Object.LocalPosition);
    }
}
