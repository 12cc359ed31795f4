using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class AnswerKnobTests() : PieceTests("AnswerKnob")
{
    private readonly List<int> steps = [];

    private AnswerKnob_JunkRecycler Counting()
    {
        var knob = The<AnswerKnob_JunkRecycler>("value knob");
        knob.Changed.Set(() => steps.Add(knob.Step));
        return knob;
    }

    // One step takes 60 units, and a little more: exactly one doesn't do.
    [Theory]
    [InlineData(-150, "-1 -1", -0.5f)]
    [InlineData(60, "", 1)]
    [InlineData(-60, "", -1)]
    [InlineData(66, "1", 0.1f)]
    [InlineData(270, "1 1 1 1", 0.5f)]
    public void A_drag_makes_a_step_for_each_whole_distance_and_keeps_the_rest(float way, string expected, float rest)
    {
        var knob = Counting();
        Hand.Drag(On(knob, 0, 0), On(knob, way, 0)).Seconds(0.5f);
        Assert.Equal(expected, string.Join(" ", steps));
        Assert.Equal(rest, knob.currentAdjustment, 0.01f);
    }

    [Fact]
    public void A_finger_that_jumps_makes_one_step_a_frame_and_the_face_never_does()
    {
        var knob = Counting();
        Hand.Press(On(knob, 0, 0));
        Hand.MoveTo(On(knob, 200, 0), 0);
        var before = steps.Count;
        Stage.Frames(1);
        Assert.Equal(before + 1, steps.Count);
        Hand.Seconds(0.5f).Release();
        Assert.Equal(3, steps.Count);
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "1 1")]
    public void A_knob_whose_arrows_point_up_and_down_follows_a_drag_along_them(bool isUpright, string expected)
    {
        var knob = Counting();
        knob.isUpright = isUpright;
        Hand.Drag(On(knob, 0, 0), On(knob, 0, 150)).Seconds(0.5f);
        Assert.Equal(expected, string.Join(" ", steps));
    }

    [Theory]
    [InlineData(130, 5)]
    [InlineData(-130, -5)]
    public void An_arrow_that_is_held_goes_on(float x, int expected)
    {
        var knob = Counting();
        Hand.Press(On(knob, x, 0)).Seconds(0.95f);
        Assert.Equal(expected, steps.Sum());
        // The end of the hold is no tap.
        Hand.Release().Seconds(0.5f);
        Assert.Equal(expected, steps.Sum());
    }

    [Theory]
    [InlineData(110, 1)]
    [InlineData(-110, -1)]
    [InlineData(-30, 1)]
    public void A_tap_makes_one_step_even_if_the_finger_slips_right_after_a_drag(float x, int expected)
    {
        var knob = Counting();
        Hand.Drag(On(knob, 0, 0), On(knob, 117, 0));
        steps.Clear();
        Hand.Drag(On(knob, x, 0), On(knob, x + 12, 0), 0.1f).Seconds(0.2f);
        Assert.Equal([expected], steps);
    }

    [Fact]
    public void Each_arrow_makes_one_step_and_a_locked_knob_none()
    {
        var knob = Counting();
        Hand.Tap(On(knob, 110, 0)).Tap(On(knob, -110, 0));
        knob.IsLocked = true;
        Hand.Tap(On(knob, 110, 0)).Drag(On(knob, 0, 0), On(knob, 300, 0)).Seconds(0.5f);
        Assert.Equal([1, -1], steps);
    }

    [Fact]
    public void The_lever_waits_for_an_answer_and_only_the_right_one_makes_the_wished_part()
    {
        var machine = The<RecyclingMachine>("machine");
        Hand.Tap(machine.lever.Object).Seconds(3);
        Assert.Equal((true, false), (machine.wish.Active, machine.part.Object.Active));
        Hand.Turn(The<AnswerKnob_JunkRecycler>("value knob"), 11).Pull(machine.lever).Seconds(2);
        Assert.Equal((true, false), (machine.body.smoke.Active, machine.part.Object.Active));
        var wished = machine.wishedPart.Picture;
        Hand.Seconds(2).Turn(The<AnswerKnob_JunkRecycler>("value knob"), 1);
        wished = machine.wishedPart.Picture;
        Hand.Pull(machine.lever).Seconds(2);
        Assert.Equal((false, true, wished), (machine.wish.Active, machine.part.Object.Active, machine.part.Picture));
    }
}
