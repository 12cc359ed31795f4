/*
 * Plays animator states on a test stage and checks their names, times, events and poses after a
 * counted number of frames. xUnit makes a new AnimatorTests for each case, so each has its own
 * stage with the scene opened by name, its own robot and an empty heard list. Time moves only when
 * stage.Frames is called, by 1/60 second a frame at normal speed. A state that was asked for shows
 * its start on the next frame, so n frames after Play are n - 1 steps of time.
 */
using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests;

[Scene("Test.Animator")]
public sealed class AnimatorScene : SceneDesign
{
    protected override void Build()
    {
        var robot = Part<Sprite>("robot", 100, 50);
        // Built inside the robot, the lid becomes the robot.Child(0) that the tests take hold of.
        using (Inside(robot))
            Part<Sprite>("lid");
    }
}

public sealed class Listener : Behaviour
{
    public List<int> numbers = [];

    /// <summary>
    /// A clip calls this by its name in a string, so a new name has to be given there too.
    /// </summary>
    public void Hear(int number) => numbers.Add(number);
}

public sealed class AnimatorTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Animator");
    private readonly SceneObject robot;
    private readonly Animator animator;
    private readonly List<string> heard = [];

    public AnimatorTests()
    {
        robot = stage.Find("robot");
        animator = robot.Animated();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_state_begins_with_the_next_update_at_exactly_0_and_its_time_grows_on_past_the_end()
    {
        // Half a second is 30 frames, so each adds 1/30. The first update gives 0, 30 more give
        // exactly 1, and the time then grows on because nothing loops or follows.
        animator.State("Null").State("Go", 0.5f);
        stage.Frames(2);
        animator.Play("Go");
        Assert.Equal("Null", animator.Current.Name);
        stage.Frames(1);
        Assert.Equal(("Go", 0f, 0.5f), (animator.Current.Name, animator.NormalizedTime, animator.Current.Length));
        stage.Frames(30);
        Assert.Equal(1, animator.NormalizedTime);
        stage.Frames(1);
        Assert.True(animator.NormalizedTime > 1);
        // Rewinding counts from the end and not from the 31/30 reached before: 15 frames give 1 -
        // 15/30 = 0.5, and 16 more give -1/30.
        animator.Speed = -1;
        stage.Frames(15);
        Assert.Equal(0.5f, animator.NormalizedTime, 0.001f);
        stage.Frames(16);
        Assert.True(animator.NormalizedTime < 0);
    }

    [Fact]
    public void Playing_a_running_state_lets_it_run_on_and_a_finished_one_starts_anew()
    {
        animator.State("Null").State("Go", 0.5f);
        animator.Play("Go");
        // The first of the 16 frames shows 0, so Go stands at 15/30 when it is asked for again.
        // The next frame gives 16/30, where a new start would give 0.
        stage.Frames(16);
        animator.Play("Go");
        stage.Frames(1);
        Assert.Equal(16 / 30f, animator.NormalizedTime, 0.001f);
        // With a start time given, even a running state begins anew. After 40 more frames it is at
        // 0.1 + 40/30, past its end, so the plain Play below starts from 0.
        animator.Play("Go", 0.1f);
        stage.Frames(1);
        Assert.Equal(0.1f, animator.NormalizedTime);
        stage.Frames(40);
        animator.Play("Go");
        stage.Frames(1);
        Assert.Equal(0, animator.NormalizedTime);
    }

    /// <summary>
    /// The speeds decide how many events one frame passes: at 1000 a single step covers more than
    /// 16 seconds, and early and end must still come in order. A start at 0 fires the event at 0,
    /// but a start at 1 does not fire the one at 1, and rewinding fires none.
    /// </summary>
    [Theory]
    [InlineData(1, 0f, false, "start early end")]
    [InlineData(7, 0f, false, "start early end")]
    [InlineData(1000, 0f, false, "start early end")]
    [InlineData(1, 0.5f, false, "end")]
    [InlineData(1, 1f, false, "")]
    [InlineData(-1, 1f, false, "")]
    [InlineData(20, 0f, true, "start early end start early end start early end start")]
    public void Events_fire_once_each_time_they_are_passed_forwards(float speed, float from, bool loops, string expected)
    {
        // The events are added out of order, so the expected texts also prove that they fire by
        // their time.
        var state = animator.State("Null").State("Go", 1, clip => clip
            .At(1, () => heard.Add("end"))
            .At(0, () => heard.Add("start"))
            .At(0.01f, () => heard.Add("early")));
        if (loops)
            state.Loop();
        animator.Play("Go", from);
        animator.Speed = speed;
        // Looping at speed 20 covers a third of a second a frame. The first frame fires start, and
        // the other 9 cover 3 seconds, which ends the third round and starts a fourth. Without a
        // loop, 70 frames take even speed 1 past the end.
        stage.Frames(loops ? 10 : 70);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void An_event_that_ends_the_animation_is_the_last_one()
    {
        // At speed 20 one step passes all three events. Hide is the first of them and must stop
        // the rest, even the one at the same time.
        animator.State("Go", clip => clip.At(0.1f, robot.Hide).At(0.1f, () => heard.Add("late")).At(0.2f, () => heard.Add("later")));
        animator.Speed = 20;
        stage.Frames(5);
        Assert.Empty(heard);
    }

    [Fact]
    public void An_event_can_be_added_in_play_and_call_a_method_by_name()
    {
        var listener = robot.Add<Listener>();
        animator.State("Go", 0.1f);
        // A state that already exists takes new events through its clip. Nobody matches no method,
        // and the frames must run on all the same.
        animator["Go"].Clip.At(0.1f, "Hear", 7);
        animator["Go"].Clip.At(0.1f, "Nobody");
        stage.Frames(20);
        // Go ends after 6 frames and its time runs on for the rest of the 20, yet the event is
        // heard once.
        Assert.Equal([7], listener.numbers);
    }

    [Fact]
    public void Hiding_starts_the_first_state_anew_while_disabling_only_freezes()
    {
        animator.State("Appear", 1, clip => clip.PopIn(seconds: 1)).State("Other", 1, clip => clip.Turn((0, 90)));
        // One frame at 0 and 30 steps of 1/60 give the 0.5 at which the animator is then held.
        stage.Frames(31);
        animator.Enabled = false;
        stage.Frames(10);
        Assert.Equal(0.5f, animator.NormalizedTime);
        animator.Enabled = true;
        stage.Frames(1);
        Assert.True(animator.NormalizedTime > 0.5f);
        animator.Play("Other");
        stage.Frames(1);
        // M11 holds the scale times the cosine of the angle. Here the quarter turn makes it 0,
        // while after Show it is 0 because of the scale.
        Assert.Equal(0, robot.World.M11, 0.00001f);
        robot.Hide();
        robot.Show();
        // Before anything could be drawn, the piece is as small as its first state begins.
        Assert.Equal(("Appear", 0f), (animator.Current.Name, robot.World.M11));
    }

    [Fact]
    public void An_unknown_state_is_logged_and_nobody_waits_for_it()
    {
        animator.State("Idle", 1).Loop();
        var waiter = robot.Add<Listener>();
        // What Play returns for an unknown state must be over already, or the routine would wait
        // for an end that cannot come.
        var routine = waiter.StartRoutine(Wait(animator.Play("Nothing")));
        stage.Frames(2);
        Assert.True(routine.IsOver);
        Assert.Equal("Idle", animator.Current.Name);
        Assert.Contains(stage.Game.LogEntries, entry => entry.Text.Contains("no animation Nothing"));
        // The lid never had a call of Animated here, and asking it to play still gives something
        // that is over.
        Assert.True(((IAwaited)robot.Child(0).Get<Animator>().Play("Nothing")).IsOver);
    }

    [Fact]
    public void A_routine_waits_for_the_state_it_asked_for_also_when_another_follows()
    {
        animator.State("Idle", 1).Loop().State("Joy", 0.5f).Then("Idle");
        var waiter = robot.Add<Listener>();
        var routine = waiter.StartRoutine(Wait(animator.Play("Joy")));
        // Joy lasts 30 steps but shows 0 on the first frame, so it now stands at 29/30. Two more
        // frames bring its end and Idle, and the wait must end with Joy, since Idle loops.
        stage.Frames(30);
        Assert.True(routine.Running);
        stage.Frames(2);
        Assert.True(routine.IsOver);
        Assert.Equal("Idle", animator.Current.Name);
        routine = waiter.StartRoutine(Wait(animator.Play("Joy")));
        stage.Frames(5);
        robot.Child(0).Hide();
        // Joy is only 5 frames old. Disabled, it would not reach its end, so the wait has to end
        // without it.
        animator.Enabled = false;
        stage.Frames(2);
        Assert.True(routine.IsOver);
    }

    [Fact]
    public void What_was_asked_for_comes_next_also_when_asked_by_an_event_or_while_hidden()
    {
        animator.State("Idle", 1).State("Open", 0.1f, clip => clip.At(0.1f, () => animator.Play("Wave"))).Then("Idle").State("Wave", 0.5f);
        animator.Play("Open");
        // Open reaches 0.1 on the seventh frame, where its event asks for Wave while Then leads to
        // Idle. The eighth frame shows that what was asked for wins.
        stage.Frames(8);
        Assert.Equal(("Wave", false), (animator.Current.Name, ((IAwaited)animator).IsOver));
        robot.Hide();
        // Showing the robot would start Idle, its first state, but a Play made while it is hidden
        // goes before that.
        animator.Play("Wave");
        robot.Show();
        Assert.False(((IAwaited)animator).IsOver);
        stage.Frames(1);
        Assert.Equal("Wave", animator.Current.Name);
    }

    [Fact]
    public void States_go_on_by_themselves_by_switches_and_by_triggers()
    {
        // While Loop is set, both ways out of Hint are open, and the one added first is taken.
        animator
            .State("Default").When("OnClick", "Hint")
            .State("Hint", 0.1f).Then("Hint", hint => hint.IsSet("Loop")).Then("Default")
            .State("Down");
        // Lives is not set yet and must not count as below 0, or Down would come at once.
        animator.When(it => it.Number("Lives") < 0, "Down");
        animator.Set("Loop", true);
        stage.Frames(3);
        animator.Trigger("OnClick");
        stage.Frames(1);
        // The change to Hint uses the trigger up, so OnClick is no longer set and cannot cause a
        // second change.
        Assert.Equal(("Hint", 0f, false), (animator.Current.Name, animator.NormalizedTime, animator.IsSet("OnClick")));
        stage.Frames(20);
        Assert.True(animator.IsIn("Hint"));
        animator.Set("Loop", false);
        // A round of Hint is 6 frames long, so 7 are enough to end the running one.
        stage.Frames(7);
        Assert.True(animator.IsIn("Default"));
        animator.Set("Lives", -1);
        // Lives stays below 0 all the while. A time above 1 shows that the rule does not start
        // Down anew on each frame.
        stage.Frames(5);
        Assert.True(animator.IsIn("Down") && animator.NormalizedTime > 1);
    }

    [Fact]
    public void A_speed_number_holds_runs_and_rewinds_a_state()
    {
        animator.State("Play", 1).SpeedFrom("Speed");
        // Until Speed is set the state runs at normal speed, which gives 1/60 after two frames.
        stage.Frames(2);
        Assert.True(animator.NormalizedTime > 0);
        // Each row goes on from the one before: 1/60 is held, 2/60 more make 3/60, and 5/60 less
        // make -2/60.
        foreach (var (speed, expected) in new[] { (0f, 1 / 60f), (2f, 3 / 60f), (-5f, -2 / 60f) })
        {
            animator.Set("Speed", speed);
            stage.Frames(1);
            Assert.Equal(expected, animator.NormalizedTime, 0.0001f);
        }
    }

    [Fact]
    public void A_pause_holds_it_unless_it_follows_real_time_but_asking_works()
    {
        animator.State("Null").State("Go", 1);
        GameClock.Scale = 0;
        animator.Play("Go");
        // With the clock at a standstill the change to Go is still made, only its time stays at 0.
        // Following real time, 6 frames then give 6/60.
        stage.Frames(10);
        Assert.Equal(("Go", 0f), (animator.Current.Name, animator.NormalizedTime));
        animator.FollowsRealTime = true;
        stage.Frames(6);
        Assert.Equal(0.1f, animator.NormalizedTime, 0.0001f);
    }

    [Fact]
    public void A_piece_can_be_carried_while_it_dances_and_is_left_at_its_place()
    {
        animator.State("Null").State("Joy", clip => clip.Joy());
        animator.Play("Joy");
        robot.MoveTo(400, 300, 0.5f);
        // The move takes 30 frames, so both it and Joy are at work here. The move changes Position
        // while the clip only adds to World, so leaving Joy gives back the exact target.
        stage.Frames(25);
        Assert.NotEqual(robot.Position, robot.World.Translation);
        stage.Frames(20);
        animator.Play("Null");
        stage.Frames(1);
        Assert.Equal(new Vector3(400, 300, 0), robot.LocalPosition);
        Assert.Equal(robot.Position, robot.World.Translation);
    }

    [Fact]
    public void What_a_state_changed_goes_back_unless_somebody_else_changed_it()
    {
        var lid = robot.Child(0);
        var (sprite, number) = (robot.Get<Sprite>(), 0f);
        sprite.Color = Color.Red;
        animator.State("Null").State("Wrong", 1, clip => clip
            .Color((0, Color.Blue), (1, Color.Green)).Eased(Ease.Linear)
            .On(lid).Shown((0, false), (0.5f, true)).Width((0, 100), (1, 200)).Eased(Ease.Linear)
            .Value(value => number = value, (0, 0), (1, 10)).Eased(Ease.Linear));
        animator.Play("Wrong");
        // 16 frames put the state at 15/60 = 0.25. Linear easing makes that a quarter of the way
        // from blue to green, a width of 125 and a value of 2.5, with the lid hidden until 0.5.
        stage.Frames(16);
        Assert.Equal((new Color(0, 0.25f, 0.75f), false, 125, 2.5f), (sprite.Color, lid.Active, lid.Widget!.Width, number));
        // This width is no longer the one the clip wrote, so leaving the state must keep it.
        // Colour and visibility were left alone and go back.
        lid.Widget.Width = 60;
        animator.Play("Null");
        stage.Frames(1);
        Assert.Equal((Color.Red, true, 60), (sprite.Color, lid.Active, lid.Widget.Width));
    }

    [Fact]
    public void A_copy_moves_its_own_parts_and_starts_at_rest()
    {
        var lid = robot.Child(0);
        // The event refers to this very lid, yet in a copy it has to rename the copy's lid. What a
        // clip refers to is led over to the matching part.
        animator.State("Null").State("Open", 1, clip => clip.FadeOut(seconds: 1).On(lid).Turn((0, 90)).Alpha((0, 0.5f)).At(0.5f, () => lid.Name = "open"));
        animator.Play("Open");
        stage.Frames(10);
        // Copied in the middle of Open, at 9/60, while the clip holds the alphas down. The copy
        // must start from the values at rest, and the first robot has not yet reached its event at
        // 0.5.
        var copy = robot.Copy();
        Assert.Equal((1f, 1f), (copy.Alpha, copy.Child(0).Alpha));
        animator.Play("Null");
        copy.Animated().Play("Open");
        stage.Frames(40);
        Assert.Equal(("lid", 0f, 1f), (lid.Name, lid.Pose.Turn, lid.Alpha));
        Assert.Equal(("open", 90f, 0.5f), (copy.Child(0).Name, copy.Child(0).Pose.Turn, copy.Child(0).Alpha));
    }

    [Fact]
    public void Layers_play_side_by_side()
    {
        // Open is the first state on layer 1 and runs at once beside Idle. Play finds the layer
        // through the state, so Shut replaces Open alone, whose turn of 10 goes back to 0.
        animator
            .State("Idle", clip => clip.Breathe()).Loop()
            .State("Open", 1, clip => clip.On(robot.Child(0)).Turn((0, 10), (1, 10))).OnLayer(1)
            .State("Shut", 1).OnLayer(1);
        stage.Frames(5);
        animator.Play("Shut");
        stage.Frames(2);
        Assert.Equal("Idle Shut", $"{animator.Current.Name} {animator.Layer(1).State.Name}");
        Assert.Equal(0, robot.Child(0).Pose.Turn);
    }

    [Fact]
    public void Moving_pieces_leave_no_garbage()
    {
        for (var i = 0; i < 50; i++)
            new SceneObject($"piece {i}", robot).Add<Sprite>().Animated().State("Joy", clip => clip.Joy().Wobble().Blink().FadeIn()).Loop();
        // These frames let whatever is made only once be made before the counting starts. The
        // loops keep the pieces in motion while it lasts.
        stage.Frames(200);
        Garbage.IsNotLeftBy(() => stage.Frames(100));
    }

    /// <summary>
    /// Makes a routine of a single wait, so that a test can see from the routine whether the wait
    /// is over.
    /// </summary>
    private static IEnumerator<Wait> Wait(Wait wait)
    {
        yield return wait;
    }
}
